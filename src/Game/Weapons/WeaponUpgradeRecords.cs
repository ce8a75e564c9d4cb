using System.Text.Json.Serialization;
using Helpers;
using MessagePack;

namespace Components;

/// <summary>A row of the upgrade table. UpgradeCost is the price of the step to the next row.</summary>
public struct WeaponLevelDataContainer
{
    [IdentifierDropDown("WeaponIdentifier")] public int WeaponId;
    public int Level;
    public int LevelStage;
    public int UpgradeCost;
    public float Damage;
}

/// <summary>A weapon's rows, by level and then by stage.</summary>
public struct WeaponUpgradeData
{
    public int WeaponId;
    public Dictionary<int, Dictionary<int, WeaponStageData>> LevelsData;
}

public struct WeaponStageData
{
    public int UpgradeCost;
    public float Damage;
}

/// <summary>The weapon of a block, as the player's save keeps it. All values are 0 when the block has none.</summary>
[MessagePackObject]
public struct WeaponData
{
    [Key(0), JsonRequired] public int WeaponId;
    [Key(1), JsonRequired] public int Level;
    [Key(2), JsonRequired] public int LevelStage;
}
