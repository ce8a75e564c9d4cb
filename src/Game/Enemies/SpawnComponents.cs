using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Enemy", "On an enemy's template: along which of the field's lines he comes")]
public sealed class SpawnPointTypeComponent : BaseComponent
{
    [Stored] private SpawnPointTypeIdentifier identifier = null!;

    public int Id => identifier.Id;
}

[Documentation("Fortress", "Enemy", "The health of the fortresses by location, where it differs from that of their templates")]
public sealed class FortressSheetDataComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private List<FortressesData> defaultData = [];

    /// <summary>The balance tables may replace it.</summary>
    [NonSerialized] public List<FortressesData> Data = [];

    public override void Init() => Data = [.. defaultData];

    public bool TryGetFortressData(int location, int fortressOrder, out FortressesData data)
    {
        foreach (var entry in Data)
        {
            if (entry.Location != location || entry.Order != fortressOrder)
                continue;

            data = entry;
            return true;
        }

        data = default;
        return false;
    }
}

public struct FortressesData
{
    public int Location;

    /// <summary>The fortress's place among those of its location, counted from 0.</summary>
    public int Order;

    public int Hp;
}

[Documentation("Spawn", "Enemy", "Seconds between two enemies by location and stage, as the balance tables have them")]
public sealed class SpawnDataComponent : BaseComponent
{
    [Stored] private List<LocationSpawnContainer> defaultData = [];

    private LocationSpawnData data;

    public override void Init() => data = LocationSpawnData.Of(defaultData);

    public void Setup(LocationSpawnData data) => this.data = data;

    public bool TryGetSpawnInterval(int location, int stage, out float interval)
    {
        interval = 0;
        return data.SpawnData.TryGetValue(location, out var stages) && stages.TryGetValue(stage, out interval);
    }
}
