using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

[Documentation("Strategy", "Zelt", "A graph that runs once from its start whenever its entity has to decide")]
public class Strategy : BaseStrategy
{
    protected override void Read(DocumentValue document)
    {
        base.Read(document);
        if (FirstNode<StartDecision>() is null)
            document.Fail("the graph has no StartDecision");
    }
}

[Documentation("Strategy", "Zelt", "A graph that answers a question of another one: it ends at a PositiveExitNode or a NegativeExitNode")]
public sealed class DilemmaStrategy : Strategy;

[Documentation("Strategy", "Zelt", "State",
    "A state that its entity enters: the graph runs once, then its update node runs in every frame until a node leaves the state")]
public sealed class State : BaseStrategy, IState
{
    public UpdateStateNode? Update { get; private set; }

    public void Pause(Entity entity) => Set(entity, StrategyState.Pause);

    public void UnPause(Entity entity) => Set(entity, StrategyState.Run);

    public void Stop(Entity entity) => Set(entity, StrategyState.Stop);

    internal override void SetNodes(IReadOnlyList<BaseDecisionNode> nodes)
    {
        base.SetNodes(nodes);
        Update = FirstNode<UpdateStateNode>();
    }

    private static void Set(Entity entity, StrategyState state) => entity.GetComponent<StateContextComponent>().StrategyState = state;
}

/// <summary>Pause, UnPause and Stop apply to the entity's current state, even if that is another one.</summary>
public interface IState
{
    void Execute(Entity entity);

    void Pause(Entity entity);

    void UnPause(Entity entity);

    void Stop(Entity entity);
}
