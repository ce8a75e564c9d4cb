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
    "A graph that its entity stays in: after the start it updates in every frame, until a node leaves it")]
public sealed class State : BaseStrategy
{
    public UpdateStateNode? Update { get; private set; }

    internal override void SetNodes(IReadOnlyList<BaseDecisionNode> nodes)
    {
        base.SetNodes(nodes);
        Update = FirstNode<UpdateStateNode>();
    }
}
