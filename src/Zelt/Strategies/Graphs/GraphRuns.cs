using Commands;
using ZeltFramework.Core;

namespace Strategies;

public static class GraphRuns
{
    /// <summary>
    /// How systems, waits and buttons let an entity run a graph from this node on. A node that fails ends this run and no other: the
    /// graph logs it once, and the entity makes a new decision.
    /// </summary>
    public static void Begin(this IDecisionNode node, Entity entity)
    {
        try
        {
            node.Execute(entity);
        }
        catch (Exception failure)
        {
            // Who died on the way has lost his components.
            if (!entity.IsAlive)
                return;

            ((BaseDecisionNode)node).Graph.Report(entity, failure);
            entity.Command(new NeedDecisionCommand());
        }
    }
}
