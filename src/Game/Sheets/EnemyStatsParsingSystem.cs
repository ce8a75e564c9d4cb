using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <remarks>Columns: location, stage, type of enemy, share of all enemies in the stage, speed, health, damage.</remarks>
[Documentation("Database", "Enemy", "Reads the enemies of each stage, and how strong they are, from their balance sheet")]
public sealed class EnemyStatsParsingSystem : SheetParsingSystem<(int Location, int Stage, EnemyStatsData Enemy)>
{
    private const int SpawnChance = 3;

    [Required] public LocationEnemyStatsDataComponent LocationEnemyStatsDataComponent = null!;

    protected override int ParsingId => ParsingIdentifierMap.EnemyStats;

    protected override (int Location, int Stage, EnemyStatsData Enemy) Read(SheetRow row) => (row.Integer(0), row.Integer(1), new()
    {
        EnemyType = row.Name<EnemyTypeIdentifier>(2),
        SpawnChance = row.Float(SpawnChance),
        MoveSpeed = row.Float(4),
        Health = row.Float(5),
        Damage = row.Float(6),
    });

    protected override string SubjectOf((int Location, int Stage, EnemyStatsData Enemy) row) =>
        $"location {row.Location} stage {row.Stage} enemy {Identifiers.NameOf(row.Enemy.EnemyType)}";

    protected override void Check(List<(SheetRow Place, (int Location, int Stage, EnemyStatsData Enemy) Data)> rows)
    {
        foreach (var stage in rows.GroupBy(row => (row.Data.Location, row.Data.Stage)))
        {
            if (EnemyStatsData.MistakeOf([.. stage.Select(row => row.Data.Enemy)]) is { } mistake)
                stage.First().Place.Fail(SpawnChance, $"in location {stage.Key.Location} stage {stage.Key.Stage}, {mistake}");
        }
    }

    protected override void TakeOver(List<(int Location, int Stage, EnemyStatsData Enemy)> rows)
    {
        var enemies = LocationEnemyStatsData.Of(rows.GroupBy(row => (row.Location, row.Stage)).Select(stage =>
            new LocationEnemyStatsDataContainer
            {
                Location = stage.Key.Location,
                Stage = stage.Key.Stage,
                EnemyStats = [.. stage.Select(row => row.Enemy)],
            }));
        LocationEnemyStatsDataComponent.Setup(enemies);
        EntityManager.GetSingleComponent<LocationInfoComponent>()!.Setup(enemies);
    }
}
