using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>What the hero can do as long as the battle is open.</summary>
internal static class HeroAbilities
{
    /// <summary>The entity that uses the abilities; null once the battle is decided.</summary>
    public static Entity? Hero => EntityManager.GetSingleComponent<BattleOutcomeComponent>() is { IsDecided: true }
        ? null
        : EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner;

    /// <summary>The ability with that identifier, or null. The hero's list may still name an ability that is gone.</summary>
    public static Entity? Find(int id) =>
        Hero is { } hero && hero.TryGetComponent(out AbilitiesHolderComponent? holder)
        && holder.IndexToAbility.TryGetValue(id, out var ability) && ability.IsAlive ? ability.Entity : null;

    /// <summary>Whether he has the ability and all conditions for its use hold, such as that its price can be paid.</summary>
    public static bool CanUse(int id) =>
        Find(id) is { } ability && ability.TryGetComponent(out AbilityPredicateComponent? predicates)
        && predicates.AbilityPredicates.IsReady(ability);

    public static void Use(int id) => Hero?.Command(new ExecuteAbilityByIDCommand { AbilityIndex = id, Enable = true });
}
