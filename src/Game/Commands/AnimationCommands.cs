using ZeltFramework.Core;

namespace Commands;

public struct PlayAnimationCommand : ICommand
{
    public int AnimationId;
}

public struct SetAnimationCommand : ICommand
{
    public int AnimationId;
}

/// <summary>The running animation has reached the event with this identifier.</summary>
public struct AnimationEventCommand : ICommand
{
    public int Id;
}

public struct EventStateAnimationCommand : ICommand
{
    public int AnimationId;
    public int StateId;
}

public struct AttackBeginCommand : ICommand;

// The index of an animator's parameter is the Id of its AnimatorParameterIdentifier.

public struct BoolAnimationCommand : ICommand
{
    public int Index;
    public bool Value;
    public bool ForceSet;
}

public struct FloatAnimationCommand : ICommand
{
    public int Index;
    public float Value;
    public float Damp;
    public bool ForceSet;
}

public struct TriggerAnimationCommand : ICommand
{
    public int Index;
}

/// <summary>The saw disc warms up, or runs as usual.</summary>
public struct WarmupAnimationCommand : ICommand
{
    public bool Enable;
}

/// <summary>Calls back at the animation event, or after so many seconds when it doesn't come.</summary>
public struct AnimationDoneCheckOut : ICommand, IEquatable<AnimationDoneCheckOut>
{
    public int AnimationEventID;
    public float Timing;
    public Action? CallBack;

    public readonly bool Equals(AnimationDoneCheckOut other) => AnimationEventID == other.AnimationEventID;

    public override readonly bool Equals(object? obj) => obj is AnimationDoneCheckOut other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(AnimationEventID);
}

/// <summary>
/// Calls <see cref="Action"/> at a moment of every cycle of an animation, <see cref="Complete"/> at the end of the last cycle and
/// <see cref="CycleComplete"/> at the end of each other one.
/// </summary>
public struct AnimationCycleCheckout(
    Guid owner, int animationEventID, float actionTime, float clipTime, int cycleCount,
    Action? action, Action? complete, Action? cycleComplete)
    : ICommand, IEquatable<AnimationCycleCheckout>
{
    public Guid Owner = owner;
    public int AnimationEventID = animationEventID;
    public float ActionTime = actionTime;
    public float ClipTime = clipTime;
    public float CurrentProgress;
    public bool ActionPassed;
    public int CycleCount = cycleCount;
    public Action? Action = action;
    public Action? CycleComplete = cycleComplete;
    public Action? Complete = complete;

    public void ResetProgress()
    {
        CurrentProgress = 0;
        ActionPassed = false;
    }

    public readonly bool Equals(AnimationCycleCheckout other) => Owner == other.Owner && AnimationEventID == other.AnimationEventID;

    public override readonly bool Equals(object? obj) => obj is AnimationCycleCheckout other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(Owner, AnimationEventID);
}

/// <summary>A visual action of this owner is still running. An entity keeps these in a set, one for each owner.</summary>
public struct VisualActionCommand : ICommand, IEquatable<VisualActionCommand>
{
    public Guid ActionOwner;

    public readonly bool Equals(VisualActionCommand other) => ActionOwner == other.ActionOwner;

    public override readonly bool Equals(object? obj) => obj is VisualActionCommand other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(ActionOwner);
}
