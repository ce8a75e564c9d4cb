using Components;
using MessagePack;
using ZeltFramework.Core;

namespace Predicates;

// Whether the player has done something at least once. What they did before the last start of the game counts only if it can be seen from
// what they own.

public abstract class FirstTimePredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => WasDone(EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!);

    protected abstract bool WasDone(PlayerTutorialProgressComponent progress);
}

[Documentation("Predicates", "Weapon", "The player has once bought a saw")]
[MessagePackObject]
public sealed class IsBoughtSawWeaponFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsBoughtSawWeaponFirstTime;
}

[Documentation("Predicates", "Tower", "The player has once bought a block")]
[MessagePackObject]
public sealed class IsBoughtTowerBlockFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsBoughtTowerBlockFirstTime;
}

[Documentation("Predicates", "Projectiles", "The player has once thrown a grenade")]
[MessagePackObject]
public sealed class IsGrenadeAbilityUsedFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsGrenadeAbilityUsedFirstTime;
}

[Documentation("Predicates", "Tower", "The player has once moved a block")]
[MessagePackObject]
public sealed class IsPlayerMovedBlockFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsPlayerMovedBlockFirstTime;
}

[Documentation("Predicates", "Abilities", "The player has once used the ultimate attack of the saws")]
[MessagePackObject]
public sealed class IsSawUltimateAbilityUsedFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsSawUltimateAbilityUsedFirstTime;
}

[Documentation("Predicates", "Player", "The player has once upgraded the energy per second")]
[MessagePackObject]
public sealed class IsUpgradedEnergyFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsUpgradedEnergyFirstTime;
}
