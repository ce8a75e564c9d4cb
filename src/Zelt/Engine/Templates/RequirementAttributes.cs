namespace ZeltFramework.Engine;

/// <summary>
/// Marks an ability's field for a component of the ability's owner. Nothing sets the field: the ability has to do it. <see
/// cref="RequirementChecker.CheckRequiredOnOwnerComponent"/> can warn when the owner's template does not list the component, but the game
/// does not ask it to.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RequiredOnOwnerAttribute : Attribute;

/// <summary>The marked class needs predicates of these types. No code checks this.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RequiredPredicates(params Type[] neededTypes) : Attribute
{
    public readonly Type[] neededTypes = neededTypes;
}
