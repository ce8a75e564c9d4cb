using System.Numerics;
using Commands;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Hurts everybody who was found in an area. An entity of which several bodies were found is hurt once.</summary>
internal sealed class AreaDamage
{
    /// <summary>The bodies that the last search found.</summary>
    public readonly List<Collider2D> Hits = new(64);

    private readonly HashSet<Entity> targets = new(64);

    /// <summary>The middle of the found body that is nearest to a place, which itself is returned when there is none.</summary>
    public Vector2 NearestTo(Vector2 place)
    {
        var (nearest, least) = (place, float.MaxValue);
        foreach (var hit in Hits)
        {
            var middle = hit.Bounds.Center.AsVector2();
            var distance = Vector2.DistanceSquared(middle, place);
            if (distance < least)
                (nearest, least) = (middle, distance);
        }

        return nearest;
    }

    /// <summary>True when somebody was there.</summary>
    public bool Hurt(Entity? dealer, float damage)
    {
        targets.Clear();
        foreach (var hit in Hits)
        {
            if (hit.TryGetEntityFromCollision(out var entity))
                targets.Add(entity);
        }

        foreach (var hurt in targets)
        {
            if (hurt.IsAlive())
                hurt.Command(new DamageCommand<float> { DamageDealer = dealer, DamageValue = damage });
        }

        return targets.Count > 0;
    }
}
