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

    protected override void Check(List<(SheetRow Place, BlocksUpgradeData Data)> rows)
    {
        if (BlocksUpgradeDataComponent.MistakeOf(rows.Select(row => row.Data)) is { } mistake)
            rows[0].Place.Fail(0, mistake);
    }

    protected override void TakeOver(List<BlocksUpgradeData> rows)
    {
        BlocksUpgradeDataComponent.Setup(rows);
        if (EntityManager.GetSingleComponent<PurchaseGlobalHolderComponent>() is { } purchases
            && purchases.PurchasesDictionary.TryGetValue(PurchaseIdentifierMap.AddTowerBlock, out var purchase)
            && purchase.TryGetComponent(out GoldCostComponent? price))
            price.SetValue(BlocksUpgradeDataComponent.PriceOfNewBlock);
    }
}
