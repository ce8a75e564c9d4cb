using Components;
using SceneEngine;

namespace Systems;

/// <summary>
/// Says which enemy comes next in a stage. The types share twenty places by their chances, and come in random order;
/// then the places are shared out anew.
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
