using ZeltFramework.Core;

// These attributes document how a type is saved, for people and tools. The game itself does not read them.

/// <summary>The type's resolver, or that of the node made from this method, is written by hand and not generated.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method)]
public sealed class ZeltResolverAttribute(Type? resolverType = null, Type? resolverProvider = null) : Attribute
{
    public readonly Type? ResolverType = resolverType;
    public readonly Type? ResolverProvider = resolverProvider;
}

/// <summary>This resolver was written by hand for the given type.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ZeltManualResolverAttribute(Type resolvedType) : Attribute
{
    public readonly Type ResolvedType = resolvedType;
}

/// <summary>The component's resolver only contains the component's own members.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class ZeltDefaultResolverAttribute : Attribute;

[Documentation("Attributes", "Serialization", "Notes under which number, and with which resolver, the field is saved; no code reads it")]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, AllowMultiple = true)]
public sealed class PartialSerializeFieldAttribute(int order, string fieldName, string? additionalResolver = null) : Attribute
{
    public readonly int Order = order;
    public readonly string FieldName = fieldName;
    public readonly string? AdditionalResolver = additionalResolver;
}

/// <summary>
/// Notes that the component's resolver saves this field or property under this number. No code reads it: the resolver has to do it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class FieldAttribute(int queue, Type? customResolverType = null, Type? customResolverProvider = null) : Attribute
{
    public readonly int Queue = queue;
    public readonly Type? CustomResolverType = customResolverType;
    public readonly Type? CustomResolverProvider = customResolverProvider;
}
