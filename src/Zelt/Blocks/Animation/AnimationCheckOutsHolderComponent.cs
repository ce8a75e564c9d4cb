using Commands;
using SceneEngine;
using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>With these times a system can act even when an event is missing from the clip.</remarks>
[Documentation("Animation", "Zelt", "The times of the entity's animation events within their clips")]
[RequiredAtContainer(typeof(AnimationDoneCheckOutSystem))]
public sealed class AnimationCheckOutsHolderComponent : BaseComponent
{
    public AnimationDoneCheckOutInfo[] animationDoneCheckOutInfos = [];

    public override void Init()
    {
        foreach (ref var info in animationDoneCheckOutInfos.AsSpan())
            info.FillTiming();
    }

    public bool TryGetCheckoutInfo(int id, out AnimationDoneCheckOutInfo info)
    {
        foreach (var candidate in animationDoneCheckOutInfos)
        {
            if (candidate.AnimationEventID?.Id != id)
                continue;

            info = candidate;
            return true;
        }

        info = default;
        return false;
    }

    public bool TryGetCheckout(int id, Action? callback, out AnimationDoneCheckOut checkOut)
    {
        var isKnown = TryGetCheckoutInfo(id, out var info);
        checkOut = isKnown ? new AnimationDoneCheckOut { AnimationEventID = id, Timing = info.Timing, CallBack = callback } : default;
        return isKnown;
    }

    public bool TryGetCheckoutCycle(int id, int cycleCount, Action? actionCallback, Action? cycleComplete, Action? completeCallback,
        out AnimationCycleCheckout checkout)
    {
        var isKnown = TryGetCheckoutInfo(id, out var info);
        checkout = isKnown
            ? new(Owner.GUID, id, info.Timing, info.ClipLenght, cycleCount, actionCallback, completeCallback, cycleComplete)
            : default;
        return isKnown;
    }
}

[Documentation("Animation", "The time of one animation event within its clip")]
public struct AnimationDoneCheckOutInfo
{
    public AnimationClip AnimationClip;
    public AnimationEventIdentifier AnimationEventID;

    /// <summary>Seconds from the start of the clip to the event.</summary>
    public float Timing;
    public float TimingNormalized;
    public float ClipLenght;

    /// <summary>Reads the times from the clip. When the clip has no such event, the times stay as written.</summary>
    public void FillTiming()
    {
        if (AnimationClip is null || AnimationEventID is null)
        {
            ZeltDebug.LogError("U need fill AnimationDoneCheckOutInfo properly");
            return;
        }

        ClipLenght = AnimationClip.Length;
        foreach (var passed in AnimationClip.Events)
        {
            if (!AnimationEventID.Equals(passed.Parameter))
                continue;

            Timing = passed.Time;
            TimingNormalized = passed.Time / ClipLenght;
            return;
        }
    }
}
