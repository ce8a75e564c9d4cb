using Helpers;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A stretch of a location's road, and who comes along it.</summary>
public struct StageContainer
{
    /// <summary>The stage's place on the road, counted from 0.</summary>
    public int Order;

    public float Length;

    /// <summary>Seconds between two enemies.</summary>
    public float SpawnInterval;

    public EndBlockerContainer EndBlocker;
    public RewardContainer Reward;
    public EnemyStatsData[] EnemyStats;

    public readonly bool TryGetEnemyStatsDataByType(int type, out EnemyStatsData enemyStatsData)
    {
        foreach (var data in EnemyStats ?? [])
        {
            if (data.EnemyType != type)
                continue;

            enemyStatsData = data;
            return true;
        }

        enemyStatsData = default;
        return false;
    }
}

/// <summary>What stands across the road at the end of the stage; nothing on an open road.</summary>
public struct EndBlockerContainer
{
    public ActorContainer? Blocker;
}

/// <summary>What the stage gives to whoever gets past it.</summary>
public struct RewardContainer
{
    public ActorContainer? Reward;
}

/// <summary>How many enemies of a type come in a stage, as a share of all, and how strong they are.</summary>
public struct EnemyStatsData
{
    [IdentifierDropDown(nameof(EnemyTypeIdentifier))] public int EnemyType;
    public float SpawnChance;
    public float MoveSpeed;
    public float Health;
    public float Damage;
}

/// <summary>Who stands for a type of enemy in this location.</summary>
public struct TypeToEnemy
{
    public EnemyTypeIdentifier Type;
    public ActorContainer Enemy;
}
