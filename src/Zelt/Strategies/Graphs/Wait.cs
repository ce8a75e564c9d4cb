using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>
/// A pause in a chain. The chain goes on when the time is over, at the end of the update step, unless its entity has died or made a new
/// decision meanwhile.
/// </summary>
public struct Wait : IZeltJob
{
    public float RemainingTime;

    private readonly AliveEntity waiting;
    private readonly IDecisionNode next;
    private readonly (int Strategy, int Iteration)? decision;
    private readonly bool hasPausedState;
    private bool hasGoneOn;

    private Wait(Entity entity, float seconds, IDecisionNode next)
    {
        RemainingTime = seconds;
        waiting = entity.GetAliveEntity();
        this.next = next;
        if (!entity.TryGetComponent(out StateContextComponent? context))
            return;

        decision = context.Decision;
        hasPausedState = context.StrategyState == StrategyState.Run;
        if (hasPausedState)
            context.StrategyState = StrategyState.Pause;
    }

    public static void Begin(Entity entity, float seconds, IDecisionNode next) => new Wait(entity, seconds, next).RunJob(entity.World);

    public void Run()
    {
        if (RemainingTime > 0)
        {
            RemainingTime -= GameEngine.Current.Clock.Delta;
            return;
        }

        hasGoneOn = true;
        if (waiting.IsAlive)
            GoOn(waiting.Entity);
    }

    public readonly bool IsComplete() => hasGoneOn;

    private readonly void GoOn(Entity entity)
    {
        if (entity.TryGetComponent(out StateContextComponent? context) && decision is not null)
        {
            if (context.Decision != decision)
                return;

            if (hasPausedState && context.StrategyState == StrategyState.Pause)
                context.StrategyState = StrategyState.Run;
        }

        next.Begin(entity);
    }
}
