using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Enemy", "On an enemy's template: the type of spawn point at which he appears")]
public sealed class SpawnPointTypeComponent : BaseComponent
{
    [Stored] private SpawnPointTypeIdentifier identifier = null!;

    public int Id => identifier.Id;
}

/// <remarks>Battles do not use this table: they get their intervals from the <see cref="LocationInfoComponent"/>.</remarks>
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
