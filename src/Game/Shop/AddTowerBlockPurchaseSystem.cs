using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Purchases", "Adds a block to the tower")]
public sealed class AddTowerBlockPurchaseSystem : BaseSystem, IPurchaseSystem
{
    [Required] private GoldCostComponent goldCost = null!;

    public override void InitSystem() => goldCost.SetValue(EntityManager.GetSingleComponent<BlocksUpgradeDataComponent>()!.PriceOfNewBlock);

    public bool CanExecute(Entity? target) =>
        TowerBlocksHolderComponent.Current is { HasRoom: true, Owner: var tower } && tower.TryGetNewBlock(out _);

    public void CommandReact(ExecutePurchaseCommand command)
    {
        EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!.IsBoughtTowerBlockFirstTime = true;
        EntityManager.Command(new AddBlockToTowerCommand { AddCost = goldCost.Value });
    }
}
