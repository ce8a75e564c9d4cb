using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "The player goes on with a saved game")]
public sealed class PlayerWasLoadedTagComponent : BaseComponent;
