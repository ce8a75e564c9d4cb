using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Core.Helpers;

namespace Components;

[Documentation("Weapon", "The damage of weapons at each level and stage, and the price of the next step")]
public sealed class WeaponUpgradeComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private List<WeaponLevelDataContainer> defaultData = [];

    /// <summary>By the identifier of the weapon.</summary>
    public ReadOnlyDictionary<int, WeaponUpgradeData> WeaponsLevelData { get; private set; } = new([]);

    /// <summary>Of several rows for the same weapon, level and stage, the first counts.</summary>
    public static Dictionary<int, WeaponUpgradeData> Convert(List<WeaponLevelDataContainer> rows)
    {
        var table = new Dictionary<int, WeaponUpgradeData>();
        foreach (var row in rows)
        {
            if (!table.TryGetValue(row.WeaponId, out var weapon))
                table.Add(row.WeaponId, weapon = new() { WeaponId = row.WeaponId, LevelsData = [] });

            weapon.LevelsData.AddOrGet(row.Level, out var stages);
            if (!stages.TryAdd(row.LevelStage, new() { UpgradeCost = row.UpgradeCost, Damage = row.Damage }))
                ZeltDebug.LogWarning($"Information about weapon {row.WeaponId} level {row.Level} stage {row.LevelStage} was duplicated");
        }

        return table;
    }

    public override void Init() => Setup(Convert(defaultData));

    /// <summary>Replaces the whole table; null keeps the old one.</summary>
    public void Setup(Dictionary<int, WeaponUpgradeData>? table)
    {
        if (table is not null)
            WeaponsLevelData = new(table);
    }

    /// <summary>
    /// The highest stage of a level that is not above the given one. Today's table may have fewer than the one with which a weapon was saved.
    /// </summary>
    /// <returns>The given stage if the table has none.</returns>
    public int NearestStage(int weaponId, int level, int stage) =>
        WeaponsLevelData.TryGetValue(weaponId, out var weapon) && weapon.LevelsData.TryGetValue(level, out var stages)
            ? stages.Keys.Where(known => known <= stage).DefaultIfEmpty(stage).Max()
            : stage;

    public bool TryGetLevelData(WeaponData weaponData, out WeaponLevelDataContainer row) =>
        TryGetLevelData(weaponData.WeaponId, weaponData.Level, weaponData.LevelStage, out row);

    public bool TryGetLevelData(int weaponId, int level, int stage, out WeaponLevelDataContainer row)
    {
        if (WeaponsLevelData.TryGetValue(weaponId, out var weapon)
            && weapon.LevelsData.TryGetValue(level, out var stages)
            && stages.TryGetValue(stage, out var data))
        {
            row = new() { WeaponId = weaponId, Level = level, LevelStage = stage, UpgradeCost = data.UpgradeCost, Damage = data.Damage };
            return true;
        }

        row = default;
        return false;
    }
}
