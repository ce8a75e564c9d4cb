using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Columns: location, stage, seconds between two enemies.</remarks>
[Documentation("Database", "Spawn", "Enemy", "Reads the spawn interval of each stage from the balance sheet")]
public sealed class SpawnDataParsingSystem : SheetParsingSystem<LocationSpawnContainer>
{
    [Required] public SpawnDataComponent SpawnDataComponent = null!;

    protected override int ParsingId => ParsingIdentifierMap.SpawnData;

    protected override LocationSpawnContainer Read(SheetRow row) => new()
    {
        Location = row.Integer(0),
        Stage = row.Integer(1),
        SpawnInterval = row.Float(2, LocationSpawnContainer.MistakeOf),
    };

    protected override string SubjectOf(LocationSpawnContainer row) => $"location {row.Location} stage {row.Stage}";

    protected override void TakeOver(List<LocationSpawnContainer> rows)
    {
        var intervals = LocationSpawnData.Of(rows);
        SpawnDataComponent.Setup(intervals);
        EntityManager.GetSingleComponent<LocationInfoComponent>()!.Setup(intervals);
    }
}
