using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Columns: level, health, cost. The cost at level 0 is the price of a new block.</remarks>
[Documentation("Database", "Tower", "Upgrade", "Reads the health and the price of tower blocks from their balance sheet")]
public sealed class BlocksUpgradeDataParsingSystem : SheetParsingSystem<BlocksUpgradeData>
{
    [Required] public BlocksUpgradeDataComponent BlocksUpgradeDataComponent = null!;

    protected override int ParsingId => ParsingIdentifierMap.BlocksUpgradeData;

    protected override BlocksUpgradeData Read(SheetRow row) => new() { Level = row.Integer(0), Hp = row.Integer(1), Cost = row.Integer(2) };

    protected override string SubjectOf(BlocksUpgradeData row) => $"block level {row.Level}";

    protected override void TakeOver(List<BlocksUpgradeData> rows)
    {
        BlocksUpgradeDataComponent.Setup(rows);
        if (EntityManager.GetSingleComponent<PurchaseGlobalHolderComponent>() is not { } purchases
            || !purchases.PurchasesDictionary.TryGetValue(PurchaseIdentifierMap.AddTowerBlock, out var purchase)
            || !purchase.TryGetComponent(out GoldCostComponent? price))
            return;

        BlocksUpgradeDataComponent.TryGetBlocksUpgradeData(0, out var newBlock);
        price.SetValue(newBlock.Cost);
    }
}
