using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Purchases", "Raises a block to its next level, in which it withstands more")]
public sealed class UpgradeBlockSystem : BaseUpgradeSystem
{
    private static BlocksUpgradeDataComponent Table => EntityManager.GetSingleComponent<BlocksUpgradeDataComponent>()!;

    public override bool CanExecute(Entity? target) =>
        target.IsAliveAndNotDead() && Table.TryGetBlocksUpgradeData(UpgradesGlobalHolderComponent.StepOf(target).Level + 1, out _);

    protected override void FillCosts()
    {
        foreach (var (level, row) in Table.DataDictionary)
            AddCost(level, stage: 0, row.Cost);
    }

    protected override Entity BlockOf(Entity target) => target;

    protected override void Upgrade(Entity target, int level, int stage)
    {
        Table.TryGetBlocksUpgradeData(level + 1, out var next);
        target.GetComponent<HealthComponent>().Setup(next.Hp);
        target.GetComponent<LevelComponent>().SetValue(next.Level);
        target.Show(new PlayAnimationCommand { AnimationId = ActionIdentifierMap.Upgrade });
        target.Show(new UpdateVisualToLevelCommand { Level = next.Level });
    }
}
