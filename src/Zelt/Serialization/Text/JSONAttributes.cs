using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

[Documentation("Attributes", "Serialization", "we mark any objects with this attributes, and we should mark fields by field attribute")]
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class JSONZeltSerializeAttribute : Attribute;

[Documentation("Attributes", "Serialization",
    "if we need resolve complex field by another resolver, we should mark field by this attribute")]
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class JSONZeltFieldByResolver(Type resolverType) : Attribute
{
    public readonly Type ResolverType = resolverType;
}
