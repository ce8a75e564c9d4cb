using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>The call comes at the animation's event, or at the time when the event should have come, or in each round of a loop.</remarks>
[Documentation("Animation", "Calls back those who wait for a moment of an animation")]
public sealed class AnimationDoneCheckOutSystem : BaseSystem, IUpdatable,
    IReactCommand<AnimationEventCommand>, IReactCommand<AnimationDoneCheckOut>, IReactCommand<AnimationCycleCheckout>
{
    private readonly ZeltList<AnimationDoneCheckOut> animationDoneCheckOuts = new(8);
    private readonly ZeltList<AnimationCycleCheckout> animationCycleDoneCheckOuts = new(8);

    public override void InitSystem()
    {
    }

    public void CommandReact(AnimationDoneCheckOut command) => animationDoneCheckOuts.Add(command);

    /// <summary>Of one who waits for the same event again, the last order holds.</summary>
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
        // By index in both walks: who is called back may wait for something else.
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

    /// <summary>False when that was the last round.</summary>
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
