using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>The crowd's net of neighbours: who stands on whom, and who beside whom.</summary>
public static class ContactInfoExtensions
{
    private const float SizeTolerance = 0.1f;

    /// <summary>The neighbours of a unit that is not gone yet, be it dead or alive.</summary>
    public static ContactInfoComponent GetContactInfo(this AliveEntity entity) => entity.Entity!.GetComponent<ContactInfoComponent>();

    public static bool TryGetBodyBounds(this AliveEntity entity, out Bounds bounds)
    {
        bounds = default;
        return entity.IsAlive && entity.Entity.TryGetBodyBounds(out bounds);
    }

    public static bool TryGetBodyBounds(this Entity entity, out Bounds bounds)
    {
        var body = entity.TryGetComponent(out BodyBoundsProviderComponent? provider) ? provider.Get : null;
        bounds = body?.Bounds ?? default;
        return body is not null;
    }

    /// <summary>Nearly as often true as false.</summary>
    public static bool GetRandomBool() => GameEngine.Current.Chance.Below(100) > 50;

    /// <summary>Down the column to the first unit with a neighbour towards the tower, or else to the lowest one.</summary>
    public static ContactInfoComponent FindUnderLeftTopEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 15, static unit => unit.Left.IsAliveAndNotDead() ? default : unit.Under, "FindAboveLeftTopEdgeRecursive");

    /// <summary>The one of the row who is nearest to the tower.</summary>
    public static ContactInfoComponent FindLeftEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 50, static unit => unit.Left, nameof(FindLeftEdgeRecursive));

    /// <summary>The highest of the column.</summary>
    public static ContactInfoComponent FindAboveEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 50, static unit => unit.Above, nameof(FindAboveEdgeRecursive));

    /// <summary>Several may stand on one head, but only the last to come is known there.</summary>
    internal static void StandOn(this ContactInfoComponent unit, AliveEntity support)
    {
        // Its neighbour below may have it for a neighbour, too.
        if (support.Is(unit.Owner))
            support = default;
        if (unit.Under.IsAliveAndNotDead() && unit.Under.GetContactInfo() is var former && former.Above.Is(unit.Owner))
            former.Above = default;

        unit.Under = support;
        if (support.IsAliveAndNotDead())
            support.GetContactInfo().Above = unit.Owner.GetAliveEntity();
    }

    /// <summary>Links the unit with its neighbour towards the tower. The former one must not wait for somebody who is gone.</summary>
    internal static void StandBehind(this ContactInfoComponent unit, AliveEntity left)
    {
        if (unit.Left.IsAliveAndNotDead() && unit.Left.GetContactInfo() is var former && former.Right.Is(unit.Owner))
            former.Right = default;

        unit.Left = left;
        if (left.IsAliveAndNotDead())
            left.GetContactInfo().Right = unit.Owner.GetAliveEntity();
    }

    internal static bool Is(this AliveEntity remembered, Entity entity) => remembered.IsAlive && ReferenceEquals(remembered.Entity, entity);

    /// <summary>Farther from the tower. Of two at one place, one is.</summary>
    internal static bool IsBehind(this Entity entity, Entity other)
    {
        var way = entity.GetPosition().X - other.GetPosition().X;
        return way > 0 || (way == 0 && entity.Index > other.Index);
    }

    /// <summary>Only those of one line, and of one size, meet.</summary>
    internal static bool IsOnLineOf(this Entity entity, Entity other) =>
        entity.TryGetComponent(out RoadLineComponent? line) && other.TryGetComponent(out RoadLineComponent? otherLine)
        && line.LineId == otherLine.LineId && LayerOf(entity) == LayerOf(other) && HaveOneSize(entity, other);

    /// <summary>From neighbour to neighbour, as long as there is one who lives.</summary>
    private static ContactInfoComponent Walk(
        ContactInfoComponent unit, int mostSteps, Func<ContactInfoComponent, AliveEntity> neighbourOf, string name)
    {
        for (var step = 0; step < mostSteps; step++)
        {
            var next = neighbourOf(unit);
            if (!next.IsAliveAndNotDead())
                return unit;

            unit = next.GetContactInfo();
        }

        ZeltDebug.LogError($"{name} is looping");
        return unit;
    }

    private static bool HaveOneSize(Entity entity, Entity other) =>
        !entity.TryGetBodyBounds(out var body) || !other.TryGetBodyBounds(out var otherBody)
        || Vector3.DistanceSquared(body.Size, otherBody.Size) < SizeTolerance * SizeTolerance;

    private static int LayerOf(Entity entity) => entity.TryGetComponent(out PhysicsLayerComponent? layer) ? layer.Layer : 0;
}
