using ZeltFramework.Core;

namespace Components;

/// <summary>The entity is a stick on the screen.</summary>
[Documentation("Stick")]
public sealed class StickTagComponent : BaseComponent;
