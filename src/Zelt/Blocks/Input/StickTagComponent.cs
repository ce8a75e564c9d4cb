using ZeltFramework.Core;

namespace Components;

/// <summary>Marks the entity of a stick on the screen.</summary>
[Documentation("Stick")]
public sealed class StickTagComponent : BaseComponent;
