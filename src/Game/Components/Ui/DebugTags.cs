using ZeltFramework.Core;

namespace Components;

/// <summary>The buttons for testers are shown.</summary>
public sealed class DebugTagComponent : BaseComponent, IWorldSingleComponent;

public sealed class DrawTestTagComponent : BaseComponent;
