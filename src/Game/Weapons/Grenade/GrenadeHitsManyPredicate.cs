using System.Numerics;
using Components;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Predicates;

/// <summary>Whether at least <see cref="count"/> enemies are within <see cref="radius"/> of where grenades burst.</summary>
[MessagePackObject]
public sealed class GrenadeHitsManyPredicate : IPredicate
{
    [Key(0)] public int count;
    [Key(1)] public float radius;

    public bool IsReady(Entity? target, Entity? owner)
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner.GetComponent<GrenadeEndPointMonoComponentProviderComponent>().Get is not { } end)
            return false;

        var near = 0;
        foreach (var enemy in EntityManager.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>()))
        {
            if (enemy.IsAlive() && Vector3.Distance(enemy.GetPosition(), end.Burst) < radius)
                near++;
        }

        return near >= count;
    }
}

public sealed class GrenadeHitsManyPredicateBlueprint : PredicateBluePrintContainer<GrenadeHitsManyPredicate>;
