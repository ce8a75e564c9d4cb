using System.Reflection;

namespace Strategies;

/// <summary>The fields through which nodes lead to each other.</summary>
internal static class Connections
{
    public static IEnumerable<FieldInfo> GetConnectionFields(Type node) => node.GetFields().Where(field => IsPort(field.FieldType));

    public static bool IsPort(Type type) => type == typeof(IDecisionNode)
        || (type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(GenericNode<>) || type.GetGenericTypeDefinition() == typeof(IGenericNode<>)));
}
