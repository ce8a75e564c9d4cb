using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Purchases", "Raises a block to its next level, in which it has more health")]
public sealed class UpgradeBlockSystem : BaseUpgradeSystem
{
    [Single] private BlocksUpgradeDataComponent table = null!;

    public override bool CanExecute(Entity? target) =>
        target.IsAliveAndNotDead() && table.TryGetBlocksUpgradeData(UpgradesGlobalHolderComponent.StepOf(target).Level + 1, out _);

    protected override void FillCosts()
    {
        foreach (var (level, row) in table.DataDictionary)
            AddCost(level, stage: 0, row.Cost);
    }

    protected override Entity BlockOf(Entity target) => target;

    protected override void Upgrade(Entity target, int level, int stage)
    {
        table.TryGetBlocksUpgradeData(level + 1, out var next);
        target.GetComponent<HealthComponent>().Setup(next.Hp);
        target.GetComponent<LevelComponent>().SetValue(next.Level);
        target.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Upgrade });
        target.Show(new UpdateVisualToLevelCommand { Level = next.Level });
    }
}
