using ZeltFramework.Core;

// Marks that tell a reader of the code, and tools, how a type is saved. The game itself looks at none of them.

/// <summary>No record is generated for the type, or for the node made of the method: somebody has written one by hand.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method)]
public sealed class ZeltResolverAttribute(Type? resolverType = null, Type? resolverProvider = null) : Attribute
{
    public readonly Type? ResolverType = resolverType;
    public readonly Type? ResolverProvider = resolverProvider;
}

/// <summary>The marked record was written by hand for that type.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ZeltManualResolverAttribute(Type resolvedType) : Attribute
{
    public readonly Type ResolvedType = resolvedType;
}

/// <summary>The component's record has nothing but its members.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ZeltDefaultResolverAttribute : Attribute;

[Documentation("Attributes", "Serialization", "The field is saved under this number, in a record of its own if one is named")]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class PartialSerializeFieldAttribute(int order, string fieldName, string? additionalResolver = null) : Attribute
{
    public readonly int Order = order;
    public readonly string FieldName = fieldName;
    public readonly string? AdditionalResolver = additionalResolver;
}

/// <summary>A component's field or property is saved, under this number in the component's record.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FieldAttribute(int queue, Type? customResolverType = null, Type? customResolverProvider = null) : Attribute
{
    public readonly int Queue = queue;
    public readonly Type? CustomResolverType = customResolverType;
    public readonly Type? CustomResolverProvider = customResolverProvider;
}
