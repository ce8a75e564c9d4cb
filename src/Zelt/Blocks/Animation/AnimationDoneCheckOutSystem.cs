using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// A single callback is called at the animation event or when its time is over, whichever comes first. If several wait for the same event,
/// it only calls the oldest. The callbacks for cycles only depend on the time.
/// </remarks>
[Documentation("Animation", "Calls the callbacks that wait for a moment of an animation")]
public sealed class AnimationDoneCheckOutSystem : BaseSystem, IUpdatable,
    IReactCommand<AnimationEventCommand>, IReactCommand<AnimationDoneCheckOut>, IReactCommand<AnimationCycleCheckout>
{
    private readonly ZeltList<AnimationDoneCheckOut> animationDoneCheckOuts = new(8);
    private readonly ZeltList<AnimationCycleCheckout> animationCycleDoneCheckOuts = new(8);

    public override void InitSystem()
    {
    }

    public void CommandReact(AnimationDoneCheckOut command) => animationDoneCheckOuts.Add(command);

    /// <summary>A second command from the same owner for the same event replaces the first.</summary>
    public void CommandReact(AnimationCycleCheckout command)
    {
        var known = animationCycleDoneCheckOuts.IndexOf(command);
        if (known >= 0)
            animationCycleDoneCheckOuts[known] = command;
        else
            animationCycleDoneCheckOuts.Add(command);
    }

    public void CommandReact(AnimationEventCommand command)
    {
        var waiting = animationDoneCheckOuts.IndexOf(new AnimationDoneCheckOut { AnimationEventID = command.Id });
        if (waiting >= 0)
            Finish(waiting);
    }

    public void UpdateLocal()
    {
        var delta = GameEngine.Current.Clock.Delta;
        // Both loops go by index, since a callback may add another one.
        for (var i = 0; i < animationDoneCheckOuts.Count; i++)
        {
            if ((animationDoneCheckOuts[i].Timing -= delta) <= 0)
                Finish(i--);
        }

        for (int i = 0, count = animationCycleDoneCheckOuts.Count; i < count; i++)
        {
            if (Advance(i, delta))
                continue;

            i--;
            count--;
        }
    }

    private void Finish(int index)
    {
        var callBack = animationDoneCheckOuts[index].CallBack;
        animationDoneCheckOuts.RemoveAt(index);
        callBack?.Invoke();
    }

    /// <summary>False when that was the last cycle.</summary>
    private bool Advance(int index, float delta)
    {
        var cycle = animationCycleDoneCheckOuts[index];
        cycle.CurrentProgress += delta;
        var action = !cycle.ActionPassed && cycle.CurrentProgress >= cycle.ActionTime ? cycle.Action : null;
        cycle.ActionPassed |= cycle.CurrentProgress >= cycle.ActionTime;

        var goesOn = true;
        Action? end = null;
        if (cycle.CurrentProgress >= cycle.ClipTime)
        {
            cycle.ResetProgress();
            goesOn = --cycle.CycleCount > 0;
            end = goesOn ? cycle.CycleComplete : cycle.Complete;
        }

        if (goesOn)
            animationCycleDoneCheckOuts[index] = cycle;
        else
            animationCycleDoneCheckOuts.RemoveAt(index);

        action?.Invoke();
        end?.Invoke();
        return goesOn;
    }
}
