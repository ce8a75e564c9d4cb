using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Enemy", "Whom the entity's attacks reach")]
public sealed class ContactFilter2DComponent : BaseComponent
{
    public ContactFilter2D Filter2D;
}

[Documentation("Layer", "Physics", "On which physics layers the entity looks for others")]
public sealed class PhysicLayerMaskComponent : BaseComponent
{
    [PhysicsLayers] public int LayerMask;
}
