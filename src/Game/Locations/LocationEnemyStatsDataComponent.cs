using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>Battles do not use this table: they get their enemies from the <see cref="LocationInfoComponent"/>.</remarks>
[Documentation("Enemy", "Stats", "The enemies of all stages as imported from the balance tables")]
public sealed class LocationEnemyStatsDataComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private LocationEnemyStatsDataContainer[] defaultData = [];

    private Dictionary<int, LocationEnemyStatsData> data = [];

    public override void Init() => data = GetDefaultData();

    public Dictionary<int, LocationEnemyStatsData> GetDefaultData() => LocationEnemyStatsData.Of(defaultData);

    /// <summary>Replaces the whole table. An empty one is ignored.</summary>
    public void Setup(Dictionary<int, LocationEnemyStatsData>? data)
    {
        if (data is { Count: > 0 })
            this.data = data;
    }

    public bool TryGetEnemyStatsData(int location, int stage, [NotNullWhen(true)] out List<EnemyStatsData>? needed)
    {
        needed = data.TryGetValue(location, out var stages) && stages.StageToEnemyStats.TryGetValue(stage, out var found)
            ? found.EnemyStats
            : null;
        return needed is not null;
    }
}
