using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>How many pellets leave the gun at once, and how far apart they fly.</summary>
public sealed class ShrapnelComponent : BaseComponent
{
    [Stored] private int shrapnelCount = 3;

    /// <summary>Degrees between the first pellet and any other.</summary>
    [Stored] private Range shrapnelAngle = new() { Min = 3, Max = 6 };

    public int ShrapnelCount => shrapnelCount;

    /// <summary>Another one each time.</summary>
    public float GetRandomAngle() => GameEngine.Current.Chance.Between(shrapnelAngle.Min, shrapnelAngle.Max);
}

/// <summary>On a pellet: the volley that it belongs to.</summary>
public sealed class ProjectileBatchComponent : BaseComponent
{
    [NonSerialized] public int BatchId;
}

/// <summary>Whom each volley has hit, so that none of its pellets hits him again.</summary>
public sealed class ProjectileBatchesGlobalComponent : BaseComponent, IWorldSingleComponent, IDisposable
{
    /// <summary>The number of the next volley.</summary>
    [NonSerialized] public int CurrentIndex;

    [NonSerialized] public Dictionary<int, HashSet<AliveEntity>> ProjectileBatchesWithShotTargets = [];

    /// <summary>False when the volley has hit him before.</summary>
    public bool AddHit(int batchId, Entity target)
    {
        if (!ProjectileBatchesWithShotTargets.TryGetValue(batchId, out var targets))
            ProjectileBatchesWithShotTargets.Add(batchId, targets = []);
        return targets.Add(target.GetAliveEntity());
    }

    public void ClearBatch(int batchId) => ProjectileBatchesWithShotTargets.Remove(batchId);

    public void Dispose() => ProjectileBatchesWithShotTargets.Clear();
}

/// <summary>The grenade that an ability throws.</summary>
public sealed class AbilityProjectileHolderComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ActorContainer Projectile = null!;
}

public sealed class ThrowPowerComponent : BaseComponent
{
    public float Power;
}

/// <summary>A grenade that flies over the tower.</summary>
public sealed class MovingByGrenadeGlobalSystemTagComponent : BaseComponent;
