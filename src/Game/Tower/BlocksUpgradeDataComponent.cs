using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "The health of a tower block at each level, and the price of the next level")]
public sealed class BlocksUpgradeDataComponent : BaseComponent, IWorldSingleComponent, IChecked
{
    [Stored] private List<BlocksUpgradeData> defaultData = [];

    private readonly Dictionary<int, BlocksUpgradeData> dataDictionary = [];

    public BlocksUpgradeDataComponent() => DataDictionary = new(dataDictionary);

    /// <summary>By level. Always the present table, also after <see cref="Setup"/>.</summary>
    public ReadOnlyDictionary<int, BlocksUpgradeData> DataDictionary { get; }

    /// <summary>Of a block that is added to the tower.</summary>
    public int PriceOfNewBlock => dataDictionary[0].Cost;

    string? IChecked.Mistake => MistakeOf(defaultData);

    public override void Init() => Setup(defaultData);

    /// <summary>Replaces the whole table. Of several rows for the same level, the first counts.</summary>
    public void Setup(List<BlocksUpgradeData> rows)
    {
        dataDictionary.Clear();
        foreach (var row in rows)
        {
            if (!dataDictionary.TryAdd(row.Level, row))
                ZeltDebug.LogWarning($"Information about block level {row.Level} was duplicated");
        }
    }

    public bool TryGetBlocksUpgradeData(int level, out BlocksUpgradeData row) => dataDictionary.TryGetValue(level, out row);

    /// <summary>Without a row for level 0, a new block would have no price.</summary>
    internal static string? MistakeOf(IEnumerable<BlocksUpgradeData> rows) =>
        rows.Any(row => row.Level == 0) ? null : "a row for level 0 is missing, which has the price of a new block";
}

/// <summary>
/// A level of a block. Cost is the price of the step to the next level; at level 0 it is that of a new block, which begins at level 1.
/// </summary>
public struct BlocksUpgradeData
{
    public int Level;
    public int Hp;
    public int Cost;
}
