using ZeltFramework.Core;

namespace Components;

[Documentation("Predicates", "Abilities", "On an ability: the conditions under which it may act")]
public sealed class AbilityPredicateComponent : BaseComponent, IPoolableComponent
{
    /// <summary>What must hold for the ability's own entity.</summary>
    public PredicatesComponent AbilityPredicates = new();

    public PredicatesComponent TargetPredicates = new();

    /// <summary>What must hold for the entity that uses the ability.</summary>
    public PredicatesComponent AbilityOwnerPredicates = new();

    /// <summary>Whether all conditions hold. An ability without this component is always ready.</summary>
    public static bool IsReady(Entity ability, Entity? target, Entity? owner) =>
        !ability.TryGetComponent(out AbilityPredicateComponent? predicates)
        || (predicates.TargetPredicates.IsReady(target, ability)
            && predicates.AbilityPredicates.IsReady(ability)
            && predicates.AbilityOwnerPredicates.IsReady(owner, target));

    public override void Init()
    {
        Init(AbilityPredicates);
        Init(TargetPredicates);
        Init(AbilityOwnerPredicates);
    }

    private void Init(PredicatesComponent predicates)
    {
        predicates.Owner = Owner;
        predicates.Init();
    }
}
