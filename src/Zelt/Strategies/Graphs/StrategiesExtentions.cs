using ZeltFramework.Core;

namespace Strategies;

public static class StrategiesExtentions
{
    /// <summary>The node's entity; without a node, the entity that runs the graph.</summary>
    public static Entity Get(this GenericNode<Entity>? genericNode, Entity entity) =>
        genericNode is null ? entity : genericNode.Value(entity);
}
