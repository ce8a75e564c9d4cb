using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Enemy", "The filter for the colliders that the entity looks for, such as those that its attacks can hit")]
public sealed class ContactFilter2DComponent : BaseComponent
{
    public ContactFilter2D Filter2D;
}

[Documentation("Layer", "Physics", "The physics layers on which the entity looks for others")]
public sealed class PhysicLayerMaskComponent : BaseComponent
{
    [PhysicsLayers] public int LayerMask;
}
