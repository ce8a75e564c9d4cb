using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// Columns: energy per second, what each level adds to it, cost of the first level, growth of the cost in percent. The last row counts.
/// </remarks>
[Documentation("Database", "Player", "Resources",
    "Reads the energy per second at each energy level, and its price, from the balance sheet")]
public sealed class EnergyUpgradeParsingSystem : SheetParsingSystem<EnergyUpgradeDataContainer>
{
    protected override int ParsingId => ParsingIdentifierMap.EnergyUpgrade;

    protected override EnergyUpgradeDataContainer Read(SheetRow row) => new()
    {
        RegenerationBaseValue = row.Float(0),
        RegenerationUpgradeValue = row.Float(1),
        UpgradeBaseCost = row.Integer(2),
        UpgradeCostUpgradeMultiplier = row.Float(3) / 100 + 1,
    };

    protected override string? SubjectOf(EnergyUpgradeDataContainer row) => null;

    protected override void TakeOver(List<EnergyUpgradeDataContainer> rows) =>
        EntityManager.GetSingleComponent<EnergyUpgradeComponent>()!.Setup(rows[^1]);
}
