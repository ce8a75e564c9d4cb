using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>
/// A pause in a chain of nodes, during which the entity's state is not updated. The chain goes on at the end of an update step, unless
/// the entity is destroyed. A chain that belongs to a decision is also cancelled when the entity has made a new one.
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

    /// <param name="endsWithDecision">
    /// True cancels the chain with the entity's next decision even if it belongs to none, for example because it runs at intervals.
    /// </param>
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
