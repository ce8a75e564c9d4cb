using SceneEngine;
using ZeltFramework.Core.Helpers;

namespace Components;

// The balance tables can replace the intervals and the enemies of single stages. Here their rows become dictionaries by location and stage.

public struct LocationSpawnContainer : IChecked
{
    public int Location;
    public int Stage;
    public float SpawnInterval;

    readonly string? IChecked.Mistake => MistakeOf(SpawnInterval);

    internal static string? MistakeOf(float interval) => interval > 0 ? null : $"enemies cannot come every {interval} seconds";
}

/// <summary>Seconds between two enemies, by location and stage.</summary>
public struct LocationSpawnData
{
    public Dictionary<int, Dictionary<int, float>> SpawnData;

    /// <summary>Of several rows for the same stage, the first counts.</summary>
    public static LocationSpawnData Of(IEnumerable<LocationSpawnContainer> rows)
    {
        var table = new Dictionary<int, Dictionary<int, float>>();
        foreach (var row in rows)
        {
            table.AddOrGet(row.Location, out var stages);
            stages.TryAdd(row.Stage, row.SpawnInterval);
        }

        return new() { SpawnData = table };
    }
}

public struct LocationEnemyStatsDataContainer : IChecked
{
    public int Location;
    public int Stage;
    public List<EnemyStatsData> EnemyStats;

    readonly string? IChecked.Mistake => EnemyStatsData.MistakeOf(EnemyStats);
}

/// <summary>The enemies of a location by stage.</summary>
public struct LocationEnemyStatsData
{
    public int Location;
    public Dictionary<int, StageEnemyStatsData> StageToEnemyStats;

    /// <summary>By location. Of several entries for the same stage, the last counts.</summary>
    public static Dictionary<int, LocationEnemyStatsData> Of(IEnumerable<LocationEnemyStatsDataContainer> entries)
    {
        var table = new Dictionary<int, LocationEnemyStatsData>();
        foreach (var entry in entries)
        {
            if (!table.TryGetValue(entry.Location, out var location))
                table.Add(entry.Location, location = new() { Location = entry.Location, StageToEnemyStats = [] });

            location.StageToEnemyStats[entry.Stage] = new() { Stage = entry.Stage, EnemyStats = entry.EnemyStats };
        }

        return table;
    }
}

public struct StageEnemyStatsData
{
    public int Stage;
    public List<EnemyStatsData> EnemyStats;
}
