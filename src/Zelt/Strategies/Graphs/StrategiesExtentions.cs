using ZeltFramework.Core;

namespace Strategies;

public static class StrategiesExtentions
{
    /// <summary>With an open port, who runs the graph is meant.</summary>
    public static Entity Get(this GenericNode<Entity>? genericNode, Entity entity) =>
        genericNode is null ? entity : genericNode.Value(entity);
}
