namespace ZeltFramework.Engine;

/// <summary>The ability's field holds a component of the ability's owner, whose template must list one.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RequiredOnOwnerAttribute : Attribute;

/// <summary>The marked class counts on predicates of these types.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiredPredicates(params Type[] neededTypes) : Attribute
{
    public readonly Type[] neededTypes = neededTypes;
}
