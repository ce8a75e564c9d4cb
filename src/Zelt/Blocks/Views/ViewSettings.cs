using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Visual", "The entity looks for its view's pooled scripts only when the view is ready")]
public sealed class SetupAfterViewTagComponent : BaseComponent;

[Documentation("Tag", "Visual", "Other code adds the entity's view and reports it as ready")]
public sealed class ViewDependencyTagComponent : BaseComponent;

[Documentation("GameLogic", "The seconds until the entity is destroyed")]
public sealed class RemoveDelayComponent : BaseComponent
{
    public float Delay = 2;
}

[Documentation("Visual", "How many seconds the view outlasts its entity; no code reads it")]
public sealed class ViewDestructionDelayedComponent : BaseComponent
{
    public float Delay;
}

[Documentation("Layer", "Character", "The physics layer of all the unit's bodies, which decides what they touch")]
public sealed class PhysicsLayerComponent : BaseComponent
{
    [PhysicsLayer] public int Layer;
}

[Documentation("Character", "The order in which the unit is drawn: a higher number is in front")]
public sealed class SortingOrderComponent : BaseComponent
{
    public int SortingOrder;
}
