using Components;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Enters a state. When the state is left, the chain goes on at <see cref="Exit"/>.</summary>
public sealed class SetStateNode : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? Input;
    public required State State;

    /// <summary>Runs before the state is entered.</summary>
    public IDecisionNode? OnStartStateNodes;

    /// <summary>Runs in every frame before the state's own update.</summary>
    [Later] public IDecisionNode? EarlyUpdateNodes;

    [Later] public required IDecisionNode Exit;

    public void Execute(Entity entity)
    {
        OnStartStateNodes?.Execute(entity);
        entity.GetOrAddComponent<StateContextComponent>().EnterState(this);
        State.Execute(entity);
    }
}

/// <summary>Leaves the state that the entity is in.</summary>
public sealed class ExitStateNode : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? Input;
    public IDecisionNode? CallNodesWhenExit;

    public void Execute(Entity entity)
    {
        var context = entity.GetComponent<StateContextComponent>();
        context.StrategyState = StrategyState.Stop;
        CallNodesWhenExit?.Execute(entity);
        context.ExitState(entity);
    }
}

/// <summary>The node from which a state is updated in every frame.</summary>
public sealed class UpdateStateNode : BaseDecisionNode, IDecisionNode
{
    public IDecisionNode? Update;

    public void Execute(Entity entity) => Update?.Execute(entity);
}

[Nodes]
public static class StateNodes
{
    [Documentation("Strategy", "Zelt", "Answers yes to the graph that asked this one")]
    [End]
    public static void PositiveExitNode(Entity entity) => entity.GetComponent<StateContextComponent>().PositiveDilemmaExit();

    [Documentation("Strategy", "Zelt", "Answers no to the graph that asked this one")]
    [End]
    public static void NegativeExitNode(Entity entity) => entity.GetComponent<StateContextComponent>().NegativeDilemmaExit();
}

[Documentation("AI", "Strategy", "Ends a chain of a state")]
[Documentation("AI", "Strategy", "The state itself goes on with its updates")]
public sealed class ChainEnd : BaseDecisionNode, IDecisionNode
{
    public BaseDecisionNode? inputNode;

    public void Execute(Entity entity)
    {
        var context = entity.GetComponent<StateContextComponent>();
        if (context.StrategyState == StrategyState.Stop)
            return;

        context.CurrentState = Graph as State;
        context.StrategyState = StrategyState.Run;
    }
}
