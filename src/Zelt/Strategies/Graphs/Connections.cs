using System.Reflection;

namespace Strategies;

/// <summary>Finds the fields that connect nodes with each other, called ports.</summary>
internal static class Connections
{
    public static IEnumerable<FieldInfo> GetConnectionFields(Type node) => node.GetFields().Where(field => IsPort(field.FieldType));

    public static bool IsPort(Type type) => type == typeof(IDecisionNode)
        || (type.IsGenericType && (type.GetGenericTypeDefinition() == typeof(GenericNode<>) || type.GetGenericTypeDefinition() == typeof(IGenericNode<>)));
}
