namespace ZeltFramework.Engine;

/// <summary>
/// Marks an ability's field that is set to a component of the ability's owner. The owner's template must list this component.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RequiredOnOwnerAttribute : Attribute;

/// <summary>The marked class needs predicates of these types.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiredPredicates(params Type[] neededTypes) : Attribute
{
    public readonly Type[] neededTypes = neededTypes;
}
