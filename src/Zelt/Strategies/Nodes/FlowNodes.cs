using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Where a graph begins.</summary>
public sealed class StartDecision : BaseDecisionNode, IDecisionNode
{
    /// <summary>So many graphs may run within each other.</summary>
    private const int Deepest = 50;

    private static int depth;
    private static bool isEndless;

    public IDecisionNode? startDecision;

    /// <remarks>
    /// Graphs can lead from one to the next without end, by their states or by what others do at their commands. An overflow would take
    /// the whole program with it, so then all of them end.
    /// </remarks>
    public void Execute(Entity entity)
    {
        isEndless |= depth == Deepest;
        if (isEndless)
            throw new InvalidOperationException("graphs lead from one to the next without end");

        depth++;
        try
        {
            startDecision?.Execute(entity);
        }
        finally
        {
            depth--;
            isEndless &= depth > 0;
        }
    }
}

[Documentation("Strategy", "Zelt", "State", "Where a graph goes on when its entity is taken off it")]
public sealed class OnForceStopNode : BaseDecisionNode, IDecisionNode
{
    public required IDecisionNode Stop;

    public void Execute(Entity entity) => Stop.Execute(entity);
}

/// <summary>Two branches may lead here, as they may to any other node.</summary>
public sealed class CombineTwoBranchNode : BaseDecisionNode, IDecisionNode
{
    public required IDecisionNode Exit;

    public void Execute(Entity entity) => Exit.Execute(entity);
}

/// <summary>Lets another graph answer the question.</summary>
public sealed class DilemmaStrategyNode : BaseDecisionNode, IDecisionNode
{
    public required DilemmaStrategy Strategy;
    public required IDecisionNode Positive;
    public required IDecisionNode Negative;

    public void Execute(Entity entity)
    {
        entity.GetOrAddComponent<Components.StateContextComponent>().EnterDilemmaStrategy(this, Strategy, Positive, Negative);
        Strategy.Execute(entity);
    }
}

/// <summary>Ends of chains, other graphs, and chance.</summary>
[Nodes]
public static class FlowNodes
{
    [Documentation("Strategy", "Zelt", "Ends a graph and does nothing")]
    [End]
    public static void EmptyFinalNode()
    {
    }

    [Documentation("Strategy", "Zelt", "The graph is done, and runs again from its start in the next frame")]
    [End]
    public static void CompleteFinalNode(Entity entity) => entity.Command(new NeedDecisionCommand());

    /// <summary>The entity decides nothing more until somebody starts it again.</summary>
    [End]
    public static void StopStrategyNode(Entity entity) => entity.Command(new ForceStopAICommand());

    [End]
    public static void ChangeStrategyDecision(Entity entity, [Later] Strategy Strategy) =>
        entity.Command(new ChangeStrategyCommand { Strategy = Strategy });

    [End]
    public static void SetDefaultStrategyNode(Entity entity) => entity.Command(new SetDefaultStrategyCommand());

    [Documentation("Strategy", "Zelt", "Runs another graph to its end, and goes on")]
    public static void ExecuteStrategyNode(Entity entity, BaseStrategy BaseStrategy) => BaseStrategy.Execute(entity);

    /// <remarks>Positive in 49 cases of 100.</remarks>
    [Documentation("Strategy", "Zelt", "AI", "Leaves it to chance")]
    public static bool RandomDecisionNode() => GameEngine.Current.Chance.Below(100) > 50;

    /// <summary>Marks a place for those who look into a running graph.</summary>
    public static void DebugDecision(
        bool IsOnline = true, bool PrintEntityGUID = false, bool PauseApplication = false, bool ContainerID = false,
        string DebugMessage = "Debug")
    {
    }
}
