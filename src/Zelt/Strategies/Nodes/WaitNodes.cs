using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Lets some seconds pass, a random number between two bounds.</summary>
public sealed class WaitNode : BaseDecisionNode, IDecisionNode
{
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

/// <summary>A state's own way to wait: it sets the time once and asks in every update whether it is over.</summary>
[Nodes]
public static class WaitNodes
{
    [End]
    public static void SetWaitNode(Entity entity, float Time) => entity.GetOrAddComponent<WaitStateComponent>().CurrentWaitTimer = Time;

    [Documentation("Strategy", "Zelt", "Whether the state has let enough seconds pass")]
    public static bool IsWaitStateComplete(Entity entity)
    {
        var wait = entity.GetComponent<WaitStateComponent>();
        if (wait.CurrentWaitTimer <= 0)
            return true;

        wait.CurrentWaitTimer -= GameEngine.Current.Clock.Delta;
        return false;
    }
}
