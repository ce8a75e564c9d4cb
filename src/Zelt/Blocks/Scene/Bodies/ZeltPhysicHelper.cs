using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Helpers;

[Documentation("Abilities", "Zelt", "Helpers", "this class contains some heplers usable in various object")]
[Documentation("Abilities", "Zelt", "Helpers", "TryGetClosestEntity return closest entity by mask and physics sphere overlap")]
public static class ZeltPhysicHelper
{
    /// <param name="colliders">A list for the search to use, so that it allocates no memory.</param>
    /// <param name="mask">Components that the entity must have.</param>
    /// <param name="without">Components that the entity must not have.</param>
    public static bool TryGetClosestEntity2D(
        List<Collider2D> colliders, Filter mask, Vector3 fromPosition, float radius, [NotNullWhen(true)] out Entity? entity,
        int layermask, Entity? exclude = null, Filter without = default)
    {
        GameEngine.Current.Bodies.InCircle(fromPosition.AsVector2(), radius, new(layermask), colliders);

        entity = null;
        var least = float.MaxValue;
        foreach (var collider in colliders)
        {
            if (!collider.TryGetEntityFromCollision(out var found) || found == exclude || !found.IsInited
                || !found.ContainsMask(mask) || found.ContainsAnyFromMask(without) || !found.ContainsMask<EngineTransformComponent>())
                continue;

            var distance = Vector3.DistanceSquared(fromPosition, found.GetPosition());
            if (distance < least)
                (least, entity) = (distance, found);
        }

        return entity is not null;
    }

    /// <summary>The same as <see cref="TryGetClosestEntity2D"/>: the scene is flat, so a sphere finds what a circle does.</summary>
    public static bool TryGetClosestEntity(
        List<Collider2D> colliders, Filter mask, Vector3 fromPosition, float radius, [NotNullWhen(true)] out Entity? entity,
        int layermask, Entity? exclude = null) =>
        TryGetClosestEntity2D(colliders, mask, fromPosition, radius, out entity, layermask, exclude);
}
