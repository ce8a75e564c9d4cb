using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>
/// A pause in a chain. The chain goes on when the time is over, at the end of the update step, unless its entity has died, or made a new
/// decision and the chain belongs to the old one.
/// </summary>
public struct Wait : IZeltJob
{
    public float RemainingTime;

    private readonly AliveEntity waiting;
    private readonly IDecisionNode next;
    private readonly (int Strategy, int Iteration)? decision;
    private readonly bool hasPausedState;
    private bool hasGoneOn;

    private Wait(Entity entity, float seconds, IDecisionNode next, bool endsWithDecision)
    {
        RemainingTime = seconds;
        waiting = entity.GetAliveEntity();
        this.next = next;
        if (!entity.TryGetComponent(out StateContextComponent? context))
            return;

        if (endsWithDecision || context.IsDeciding)
            decision = context.Decision;
        hasPausedState = context.StrategyState == StrategyState.Run;
        if (hasPausedState)
            context.StrategyState = StrategyState.Pause;
    }

    /// <param name="endsWithDecision">Also when others run the chain, at intervals for example.</param>
    public static void Begin(Entity entity, float seconds, IDecisionNode next, bool endsWithDecision = false) =>
        new Wait(entity, seconds, next, endsWithDecision).RunJob(entity.World);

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
        if (!entity.TryGetComponent(out StateContextComponent? context))
        {
            next.Begin(entity);
            return;
        }

        if (decision is not null && context.Decision != decision)
            return;

        if (hasPausedState && context.StrategyState == StrategyState.Pause)
            context.StrategyState = StrategyState.Run;
        context.IsDeciding = decision is not null;
        next.Begin(entity);
        context.IsDeciding = false;
    }
}
