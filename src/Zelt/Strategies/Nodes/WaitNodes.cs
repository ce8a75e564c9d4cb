using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Waits a random number of seconds of game time, between the two values.</summary>
public sealed class WaitNode : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? parent;
    public float WaitTime = 1;
    public float MaxWaitTime = 1;
    [Later] public required IDecisionNode Next;

    public void Execute(Entity entity) => Wait.Begin(entity, GameEngine.Current.Chance.Between(WaitTime, MaxWaitTime), Next);
}

public sealed class WaitFloatGenericNode : BaseDecisionNode, IDecisionNode
{
    public required GenericNode<float> TimeForWait;
    [Later] public required IDecisionNode Next;

    public void Execute(Entity entity) => Wait.Begin(entity, TimeForWait.Value(entity), Next, endsWithDecision: true);
}

/// <summary>Lets a state wait: one node sets the time, another one checks in every update whether it is over.</summary>
[Nodes]
public static class WaitNodes
{
    [End]
    public static void SetWaitNode(Entity entity, float Time) => entity.GetOrAddComponent<WaitStateComponent>().CurrentWaitTimer = Time;

    [Documentation("Strategy", "Zelt", "Counts down the state's wait, and answers yes when it is over")]
    public static bool IsWaitStateComplete(Entity entity)
    {
        var wait = entity.GetComponent<WaitStateComponent>();
        if (wait.CurrentWaitTimer <= 0)
            return true;

        wait.CurrentWaitTimer -= GameEngine.Current.Clock.Delta;
        return false;
    }
}
