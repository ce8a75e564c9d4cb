using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// Columns: energy in a second, what each level adds, cost of the first level, by how many percent it grows. The last row counts.
/// </remarks>
[Documentation("Database", "Player", "Resources", "Reads from its sheet how much energy comes at each level, and what that costs")]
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
