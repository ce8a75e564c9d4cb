using ZeltFramework.Core;

namespace Components;

[Documentation("Debug", "Tag", "The buttons for testers are shown")]
public sealed class DebugTagComponent : BaseComponent, IWorldSingleComponent;

/// <summary>For tests of drawing. No code uses it.</summary>
[Documentation("Test")]
public sealed class DrawTestTagComponent : BaseComponent;
