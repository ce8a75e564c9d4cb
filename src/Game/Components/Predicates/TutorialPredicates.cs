using MessagePack;
using ZeltFramework.Core;

namespace Components;

// Whether the player has done something at least once.

public abstract class FirstTimePredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) => WasDone(EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!);

    protected abstract bool WasDone(PlayerTutorialProgressComponent progress);
}

[MessagePackObject]
public sealed class IsBoughtSawWeaponFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsBoughtSawWeaponFirstTime;
}

[MessagePackObject]
public sealed class IsBoughtTowerBlockFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsBoughtTowerBlockFirstTime;
}

[MessagePackObject]
public sealed class IsGrenadeAbilityUsedFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsGrenadeAbilityUsedFirstTime;
}

[MessagePackObject]
public sealed class IsPlayerMovedBlockFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsPlayerMovedBlockFirstTime;
}

[MessagePackObject]
public sealed class IsSawUltimateAbilityUsedFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsSawUltimateAbilityUsedFirstTime;
}

[MessagePackObject]
public sealed class IsUpgradedEnergyFirstTimePredicate : FirstTimePredicate
{
    protected override bool WasDone(PlayerTutorialProgressComponent progress) => progress.IsUpgradedEnergyFirstTime;
}
