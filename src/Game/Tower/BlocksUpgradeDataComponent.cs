using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "The health of a tower block at each level, and the price of the next level")]
public sealed class BlocksUpgradeDataComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private List<BlocksUpgradeData> defaultData = [];

    private readonly Dictionary<int, BlocksUpgradeData> dataDictionary = [];

    public BlocksUpgradeDataComponent() => DataDictionary = new(dataDictionary);

    /// <summary>By level. Always the present table, also after <see cref="Setup"/>.</summary>
    public ReadOnlyDictionary<int, BlocksUpgradeData> DataDictionary { get; }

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
