using Components;
using SceneEngine;

namespace Systems;

/// <summary>
/// Chooses the type of a stage's next enemy. Of every twenty enemies, each type gets a share by its spawn chance; their order is random.
/// </summary>
public sealed class SpawnQueue
{
    private const int PredictionCount = 20;

    private readonly List<int> waiting = new(PredictionCount);

    public void Clear() => waiting.Clear();

    /// <summary>False when the stage has no enemies.</summary>
    public bool TryTake(in StageContainer stage, out int enemyType)
    {
        if (waiting.Count == 0)
            Fill(stage.EnemyStats ?? []);

        enemyType = 0;
        if (waiting.Count == 0)
            return false;

        var place = GameEngine.Current.Chance.Below(waiting.Count);
        enemyType = waiting[place];
        waiting[place] = waiting[^1];
        waiting.RemoveAt(waiting.Count - 1);
        return true;
    }

    private void Fill(EnemyStatsData[] enemies)
    {
        foreach (var enemy in enemies)
        {
            for (var i = (int)(enemy.SpawnChance * PredictionCount); i > 0; i--)
                waiting.Add(enemy.EnemyType);
        }
    }
}
