using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Visual", "What the entity's view needs is gathered only when the view is complete")]
public sealed class SetupAfterViewTagComponent : BaseComponent;

[Documentation("Tag", "Visual", "Somebody else brings the view and says when it is ready")]
public sealed class ViewDependencyTagComponent : BaseComponent;

[Documentation("GameLogic", "How many seconds pass before the view goes back to its pool")]
public sealed class RemoveDelayComponent : BaseComponent
{
    public float Delay = 2;
}

[Documentation("Visual", "How many seconds the view outlasts its entity")]
public sealed class ViewDestructionDelayedComponent : BaseComponent
{
    public float Delay;
}

[Documentation("Layer", "Character", "Whom all bodies of the unit touch")]
public sealed class PhysicsLayerComponent : BaseComponent
{
    [PhysicsLayer] public int Layer;
}

[Documentation("Character", "Before or behind whom the unit is painted")]
public sealed class SortingOrderComponent : BaseComponent
{
    public int SortingOrder;
}
