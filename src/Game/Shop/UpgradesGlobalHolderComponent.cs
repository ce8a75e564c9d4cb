using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Each upgrade is an entity of its own, which lives as long as the game.</remarks>
[Documentation("Global", "Upgrade", "All upgrades that the player can buy")]
public sealed class UpgradesGlobalHolderComponent : BaseComponent, IWorldSingleComponent
{
    [Stored, EntityContainerDropDown(nameof(UpgradeTagComponent))] private EntityContainer[] upgrades = [];

    private readonly Dictionary<int, Entity> upgradesDictionary = [];

    public UpgradesGlobalHolderComponent() => UpgradesDictionary = new(upgradesDictionary);

    /// <summary>By the upgrades' identifiers.</summary>
    public ReadOnlyDictionary<int, Entity> UpgradesDictionary { get; }

    public override void Init()
    {
        upgradesDictionary.Fill(upgrades, upgrade => upgrade.GetComponent<UpgradeTagComponent>().UpgradeId);
        foreach (var gun in WeaponOfferComponent.Guns)
            upgradesDictionary.Add(gun.MakeUpgrade(), gun.Offer().UpgradeId);
    }

    public bool IsPlayerHasEnoughResources(int upgradeId, Entity targetForUpdate)
    {
        var (level, stage) = StepOf(targetForUpdate);
        return IsPlayerHasEnoughResources(upgradeId, level, stage);
    }

    /// <summary>
    /// Whether the player can pay the step from this level and stage to the next; a step without a price is free. If not, the log says why.
    /// </summary>
    public bool IsPlayerHasEnoughResources(int upgradeId, int level, int stage)
    {
        if (!UpgradesDictionary.TryGetValue(upgradeId, out var upgrade))
        {
            ZeltDebug.Log($"No upgrade with id {upgradeId}");
            return false;
        }

        if (!upgrade.TryGetComponent(out UpgradeCostHolderComponent? costs))
            return true;
        if (costs.TryGetCostForLevelStage(level, stage, out var cost))
            return Wares.CanPlayerPay(cost.CostCountersContainer.Counters);

        ZeltDebug.Log($"No cost for level {level} and stage {stage}");
        return true;
    }

    /// <summary>The target's level and stage. What it does not have is 0.</summary>
    public static (int Level, int Stage) StepOf(Entity target) => (
        target.TryGetComponent(out LevelComponent? level) ? level.Value : 0,
        target.TryGetComponent(out LevelStageComponent? stage) ? stage.Value : 0);
}

[Documentation("Upgrade", "On the upgrade of a weapon: the kind of weapon that it is for")]
public sealed class UpgradeTargetIDComponent : BaseComponent
{
    public IdentifierContainer targetId = null!;

    public int TargetID => targetId.Id;
}
