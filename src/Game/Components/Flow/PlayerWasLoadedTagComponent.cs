using ZeltFramework.Core;

namespace Components;

/// <summary>The player goes on with a saved game.</summary>
public sealed class PlayerWasLoadedTagComponent : BaseComponent;
