using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "Tower", "Sells a block's next level, and says how much health that adds")]
public sealed class UpgradeBlockButtonSystem : BlockUpgradeWidgetSystem
{
    [Required] public UpgradeTagComponent UpgradeTagComponent = null!;

    protected override int UIPoint => UIPointIdentifierMap.Left;

    protected override int UpgradeId => UpgradeTagComponent.UpgradeId.Id;

    public override void BeforeDispose() => Block?.RemoveComponent<AlreadyHaveBlockUpgradeUITagComponent>();

    protected override AliveEntity FindTarget() => TargetBlockComponent.TowerBlock;

    protected override void Redraw(Entity target)
    {
        var (level, health) = (target.GetComponent<LevelComponent>().Value, target.GetComponent<HealthComponent>().Value);
        Write(UIAccessIdentifierMap.HealthText, $"{health:0}");
        Write(UIAccessIdentifierMap.LevelText, $"LV {level}");

        var table = EntityManager.GetSingleComponent<BlocksUpgradeDataComponent>()!;
        var isHighest = !table.TryGetBlocksUpgradeData(level + 1, out var next);
        Actor!.SceneObject.GetInTree<UpgradeGain>()?.Show(health, isHighest ? health : next.Hp);
        Show(UIAccessIdentifierMap.ButtonHolder, !isHighest);
        Show(UIAccessIdentifierMap.MaxFrameHolder, isHighest);
        if (isHighest || !table.TryGetBlocksUpgradeData(level, out var row))
            return;

        Write(UIAccessIdentifierMap.Text, $"{row.Cost}");
        Actor!.SetAffordable(CanPlayerPay(target));
    }
}
