using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Whom the entity's attacks reach.</summary>
public sealed class ContactFilter2DComponent : BaseComponent
{
    public ContactFilter2D Filter2D;
}

public sealed class PhysicLayerMaskComponent : BaseComponent
{
    [PhysicsLayers] public int LayerMask;
}
