using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Weapon", "Tower",
    "Upgrades a weapon to the next stage of its level or, after the last stage, to the next level, which looks different")]
public sealed class UpgradeTowerWeaponSystem : BaseUpgradeSystem
{
    [Required] private UpgradeTargetIDComponent upgradeTargetID = null!;
    [Single] private WeaponUpgradeComponent table = null!;

    public override bool CanExecute(Entity? target)
    {
        if (!target.IsAliveAndNotDead())
            return false;

        var (level, stage) = UpgradesGlobalHolderComponent.StepOf(target);
        return TryGetNext(level, stage, out _);
    }

    protected override void FillCosts()
    {
        if (!table.WeaponsLevelData.TryGetValue(upgradeTargetID.TargetID, out var weapon))
            return;

        foreach (var (level, stages) in weapon.LevelsData)
        {
            foreach (var (stage, data) in stages)
                AddCost(level, stage, data.UpgradeCost);
        }
    }

    protected override Entity? BlockOf(Entity target) =>
        target.TryGetComponent(out WeaponOwnerComponent? owner) && owner.WeaponOwner.IsAlive ? owner.WeaponOwner.Entity : null;

    protected override void Upgrade(Entity target, int level, int stage)
    {
        TryGetNext(level, stage, out var next);
        target.GetComponent<DamageComponent>().SetValue(next.Damage);
        target.GetComponent<LevelComponent>().SetValue(next.Level);
        target.GetComponent<LevelStageComponent>().SetValue(next.LevelStage);
        var isEvolution = next.Level > level;
        target.Show(new PlayAnimationCommand { AnimationId = isEvolution ? ActionIdentifierMap.Evolution : ActionIdentifierMap.Upgrade });
        if (!isEvolution)
            return;

        target.Show(new RespawnViewCommand());
        EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.Command(new RejoiceCommand());
    }

    private bool TryGetNext(int level, int stage, out WeaponLevelDataContainer next) =>
        table.TryGetLevelData(upgradeTargetID.TargetID, level, stage + 1, out next)
        || table.TryGetLevelData(upgradeTargetID.TargetID, level + 1, 0, out next);
}
