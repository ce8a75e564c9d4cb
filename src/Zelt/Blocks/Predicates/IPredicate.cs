using Components;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>A small yes or no about an entity that a designer sets up.</summary>
/// <remarks>A saved game writes the number beside the class. Give a new class the next number and never change one.</remarks>
[Union(0, typeof(HasComponentPredicate))]
[Union(1, typeof(QuestManualStartPredicate))]
[Union(2, typeof(IsHaveTimerPredicate))]
[Union(3, typeof(IsAbilityNotInProgressPredicate))]
[Union(4, typeof(IsBoughtSawWeaponFirstTimePredicate))]
[Union(5, typeof(IsBoughtTowerBlockFirstTimePredicate))]
[Union(6, typeof(IsFalsePredicate))]
[Union(7, typeof(IsGrenadeAbilityUsedFirstTimePredicate))]
[Union(8, typeof(IsNeededStatePredicate))]
[Union(9, typeof(IsPlayerMovedBlockFirstTimePredicate))]
[Union(10, typeof(IsSawUltimateAbilityUsedFirstTimePredicate))]
[Union(11, typeof(IsUpgradedEnergyFirstTimePredicate))]
[Union(12, typeof(PlayerHasEnoughEnergyPredicate))]
[Union(13, typeof(PlayerHasEnoughEnergyValuePredicate))]
[Union(14, typeof(PlayerHasEnoughGoldValuePredicate))]
[Union(15, typeof(TowerHasBlocksValuePredicate))]
[Union(16, typeof(TowerHasNeededWeaponPredicate))]
public interface IPredicate
{
    /// <summary>Asks about the target, on behalf of the owner if there is one.</summary>
    bool IsReady(Entity? target, Entity? owner);
}

public interface IPredicateContainer
{
    IPredicate GetPredicate { get; }
}
