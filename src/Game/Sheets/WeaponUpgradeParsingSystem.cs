using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>Columns: weapon, level, stage, damage, cost.</remarks>
[Documentation("Database", "Weapon", "Upgrade", "Reads the damage and the price of weapons at each level from their balance sheet")]
public sealed class WeaponUpgradeParsingSystem : SheetParsingSystem<WeaponLevelDataContainer>
{
    protected override int ParsingId => ParsingIdentifierMap.WeaponUpgrade;

    protected override WeaponLevelDataContainer Read(SheetRow row) => new()
    {
        WeaponId = row.Name<WeaponIdentifier>(0),
        Level = row.Integer(1),
        LevelStage = row.Integer(2),
        Damage = row.Float(3),
        UpgradeCost = row.Integer(4),
    };

    protected override string SubjectOf(WeaponLevelDataContainer row) => $"weapon {row.WeaponId} level {row.Level} stage {row.LevelStage}";

    protected override void TakeOver(List<WeaponLevelDataContainer> rows) =>
        EntityManager.GetSingleComponent<WeaponUpgradeComponent>()!.Setup(WeaponUpgradeComponent.Convert(rows));
}
