using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;

namespace Components;

/// <remarks>An upgrade without this component would be free.</remarks>
[Documentation("Purchases", "Upgrade", "What an upgrade costs at each level and stage of its target")]
public sealed class UpgradeCostHolderComponent : BaseComponent
{
    private readonly Dictionary<int, LevelCostContainer> countersByLevel = [];

    public UpgradeCostHolderComponent() => CountersByLevel = new(countersByLevel);

    public ReadOnlyDictionary<int, LevelCostContainer> CountersByLevel { get; }

    /// <summary>A second price for the same counter is ignored.</summary>
    public void AddCostCounter(int level, int stage, ICostCounter counter)
    {
        if (!countersByLevel.TryGetValue(level, out var costs))
            countersByLevel.Add(level, costs = new() { Level = level, StageCostContainers = [] });
        if (!costs.StageCostContainers.TryGetValue(stage, out var cost))
            costs.StageCostContainers.Add(stage, cost = new() { Stage = stage, CostCountersContainer = new() { Counters = [] } });

        cost.CostCountersContainer.Counters.TryAdd(counter.Id, counter);
    }

    public bool TryGetCostCounter(int level, int stage, int counterID, [NotNullWhen(true)] out ICostCounter? counter)
    {
        counter = null;
        return TryGetCostForLevelStage(level, stage, out var cost) && cost.CostCountersContainer.Counters.TryGetValue(counterID, out counter);
    }

    public bool TryGetCostForLevel(int level, out LevelCostContainer costs) => countersByLevel.TryGetValue(level, out costs);

    public bool TryGetCostForLevelStage(int level, int stage, out StageCostContainer cost)
    {
        cost = default;
        return TryGetCostForLevel(level, out var costs) && costs.StageCostContainers.TryGetValue(stage, out cost);
    }

    public void Clear() => countersByLevel.Clear();
}

public struct LevelCostContainer
{
    public int Level;
    public Dictionary<int, StageCostContainer> StageCostContainers;
}

public struct StageCostContainer
{
    public int Stage;
    public CostCountersContainer CostCountersContainer;
}

/// <summary>Prices by the counters that pay them.</summary>
public struct CostCountersContainer
{
    public Dictionary<int, ICostCounter> Counters;
}
