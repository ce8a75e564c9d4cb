using System.Reflection;

namespace Strategies;

/// <summary>
/// Finds the fields that connect nodes with each other: ports, which lead to the nodes that a node calls, and the link back to a node
/// that calls this one. Nothing follows the links back; they are a part of saved graphs.
/// </summary>
internal static class Connections
{
    public static IEnumerable<FieldInfo> GetConnectionFields(Type node) =>
        node.GetFields().Where(static field => IsPort(field.FieldType) || IsLinkBack(field));

    public static IEnumerable<FieldInfo> GetPorts(Type node) => node.GetFields().Where(static field => IsPort(field.FieldType));

    public static bool IsPort(Type type) => type == typeof(IDecisionNode)
        || (type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(GenericNode<>) || type.GetGenericTypeDefinition() == typeof(IGenericNode<>)));

    public static bool IsLinkBack(FieldInfo field) => field.FieldType == typeof(BaseDecisionNode);

    /// <summary>Links the nodes that this one calls back to it, except those that have a link already.</summary>
    public static void LinkBack(BaseDecisionNode node)
    {
        foreach (var port in GetPorts(node.GetType()))
        {
            if (port.GetValue(node) is { } next && Array.Find(next.GetType().GetFields(), IsLinkBack) is { } link)
                link.SetValue(next, link.GetValue(next) ?? node);
        }
    }
}
