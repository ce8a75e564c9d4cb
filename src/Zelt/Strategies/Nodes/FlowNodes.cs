using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>The first node of a graph.</summary>
public sealed class StartDecision : BaseDecisionNode, IDecisionNode
{
    /// <summary>How many graphs may call each other, one inside the other.</summary>
    private const int Deepest = 50;

    private static int depth;
    private static bool isEndless;

    public IDecisionNode? startDecision;

    /// <remarks>
    /// Graphs can call each other endlessly, through states or through systems that react to commands. Before this
    /// causes a stack overflow, which would end the program, all of these graphs are stopped by an exception.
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

[Documentation("Strategy", "Zelt", "State", "Runs when the graph is stopped, or replaced by another one, for an entity")]
public sealed class OnForceStopNode : BaseDecisionNode, IDecisionNode
{
    public required IDecisionNode Stop;

    public void Execute(Entity entity) => Stop.Execute(entity);
}

/// <summary>Joins two branches. Not really needed, since two branches may lead to any node.</summary>
public sealed class CombineTwoBranchNode : BaseDecisionNode, IDecisionNode
{
    public required IDecisionNode Exit;

    public void Execute(Entity entity) => Exit.Execute(entity);
}

/// <summary>Lets another graph answer a question.</summary>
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

/// <summary>Ends chains, runs other graphs, and makes random decisions.</summary>
[Nodes]
public static class FlowNodes
{
    [Documentation("Strategy", "Zelt", "Ends a chain of nodes and does nothing else")]
    [End]
    public static void EmptyFinalNode()
    {
    }

    [Documentation("Strategy", "Zelt", "Makes a new decision: the entity's AI runs its own graph again from the start in its next update")]
    [End]
    public static void CompleteFinalNode(Entity entity) => entity.Command(new NeedDecisionCommand());

    /// <summary>Stops the entity's graph until it is started by command.</summary>
    [End]
    public static void StopStrategyNode(Entity entity) => entity.Command(new ForceStopAICommand());

    [End]
    public static void ChangeStrategyDecision(Entity entity, [Later] Strategy Strategy) =>
        entity.Command(new ChangeStrategyCommand { Strategy = Strategy });

    [End]
    public static void SetDefaultStrategyNode(Entity entity) => entity.Command(new SetDefaultStrategyCommand());

    [Documentation("Strategy", "Zelt", "Runs another graph, and goes on without waiting for chains that pause there")]
    public static void ExecuteStrategyNode(Entity entity, BaseStrategy BaseStrategy) => BaseStrategy.Execute(entity);

    /// <remarks>Answers yes in 49 of 100 cases.</remarks>
    [Documentation("Strategy", "Zelt", "AI", "Answers yes or no at random")]
    public static bool RandomDecisionNode() => GameEngine.Current.Chance.Below(100) > 50;

    /// <summary>Does nothing, and only marks a place in the graph for debugging.</summary>
    public static void DebugDecision(
        bool IsOnline = true, bool PrintEntityGUID = false, bool PauseApplication = false, bool ContainerID = false,
        string DebugMessage = "Debug")
    {
    }
}
