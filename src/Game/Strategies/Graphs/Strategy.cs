using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>A graph that runs once from its start whenever its entity has to decide.</summary>
public class Strategy : BaseStrategy
{
    protected override void Read(DocumentValue document)
    {
        base.Read(document);
        if (FirstNode<StartDecision>() is null)
            document.Fail("the graph has no StartDecision");
    }
}

/// <summary>A graph that answers a question of another one: it ends at a PositiveExitNode or a NegativeExitNode.</summary>
public sealed class DilemmaStrategy : Strategy;

/// <summary>A graph that its entity stays in: after the start its <see cref="Update"/> runs in every frame, until a node leaves it.</summary>
public sealed class State : BaseStrategy
{
    public UpdateStateNode? Update { get; private set; }

    internal override void SetNodes(IReadOnlyList<BaseDecisionNode> nodes)
    {
        base.SetNodes(nodes);
        Update = FirstNode<UpdateStateNode>();
    }
}
