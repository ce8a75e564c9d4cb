using Commands;
using ZeltFramework.Core;

namespace Strategies;

public static class GraphRuns
{
    /// <summary>
    /// Runs the graph for an entity, starting with this node. If a node throws, the graph logs it,
    /// and the entity starts the graph again. The caller gets no exception.
    /// </summary>
    public static void Begin(this IDecisionNode node, Entity entity)
    {
        try
        {
            node.Execute(entity);
        }
        catch (Exception failure)
        {
            // A dead entity has lost its components, which explains the exception.
            if (!entity.IsAlive)
                return;

            ((BaseDecisionNode)node).Graph.Report(entity, failure);
            entity.Command(new NeedDecisionCommand());
        }
    }
}
