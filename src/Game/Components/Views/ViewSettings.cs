using ZeltFramework.Core;

namespace Components;

/// <summary>What the entity's view needs is gathered only when the view is complete.</summary>
public sealed class SetupAfterViewTagComponent : BaseComponent;

/// <summary>Somebody else brings the view and says when it is ready.</summary>
public sealed class ViewDependencyTagComponent : BaseComponent;

/// <summary>How many seconds pass before the view goes back to its pool.</summary>
public sealed class RemoveDelayComponent : BaseComponent
{
    public float Delay = 2;
}

/// <summary>How many seconds the view outlasts its entity.</summary>
public sealed class ViewDestructionDelayedComponent : BaseComponent
{
    public float Delay;
}
