using System.Diagnostics.CodeAnalysis;
using SceneEngine;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A location as it is played. Everything is empty before the first location is loaded.</summary>
public struct LocationConfigContainer
{
    public int Priority;
    public float TotalLength;
    public TypeToEnemy[] TypeToEnemyMap;
    public StageContainer[] Stages;
    public ObjectTemplate ParallaxView;

    /// <summary>The stage at this distance from the start; beyond the end, the last stage.</summary>
    public readonly StageContainer GetStageByDistance(float distance)
    {
        var end = 0f;
        foreach (var stage in Stages)
        {
            end += stage.Length;
            if (distance < end)
                return stage;
        }

        return Stages[^1];
    }

    public readonly bool TryGetStageByIndex(int index, out StageContainer stage)
    {
        var isThere = Stages is not null && index >= 0 && index < Stages.Length;
        stage = isThere ? Stages![index] : default;
        return isThere;
    }

    public readonly bool TryGetEnemyActorContainerByType(int type, [NotNullWhen(true)] out ActorContainer? enemy)
    {
        foreach (var entry in TypeToEnemyMap ?? [])
        {
            if (entry.Type.Id != type)
                continue;

            enemy = entry.Enemy;
            return true;
        }

        enemy = null;
        return false;
    }
}

/// <summary>How a location is shown on the map and in the lobby.</summary>
public struct LocationVisualConfigContainer
{
    public Sprite? ColorIcon;
    public Sprite? BWIcon;
    public Sprite? ParticleIcon;
    public string LocationName;
    public Colour Sea;
}
