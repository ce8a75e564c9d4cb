using Commands;
using ZeltFramework.Core;

namespace Strategies;

public static class GraphRuns
{
    /// <summary>
    /// Runs the graph for an entity, starting with this node. The caller gets no exception: the first one of its kind is logged, and
    /// after each the entity's AI runs its own graph again from the start.
    /// </summary>
    public static void Begin(this IDecisionNode node, Entity entity)
    {
        try
        {
            node.Execute(entity);
        }
        catch (Exception failure)
        {
            // A destroyed entity has lost its components, which explains the exception.
            if (!entity.IsAlive)
                return;

            ((BaseDecisionNode)node).Graph.Report(entity, failure);
            entity.Command(new NeedDecisionCommand());
        }
    }
}
