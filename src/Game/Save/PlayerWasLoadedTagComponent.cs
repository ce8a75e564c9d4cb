using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "The player's saved game has been loaded")]
public sealed class PlayerWasLoadedTagComponent : BaseComponent;
