using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Reads and changes the links between neighbours in the crowd.</summary>
public static class ContactInfoExtensions
{
    private const float SizeTolerance = 0.1f;

    /// <summary>The unit's neighbours. The unit may be dead, but its entity must still exist.</summary>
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

    /// <summary>True a little less often than false.</summary>
    public static bool GetRandomBool() => GameEngine.Current.Chance.Below(100) > 50;

    /// <summary>Goes down the column and returns the first unit with a neighbour on the tower's side, or else the lowest unit.</summary>
    public static ContactInfoComponent FindUnderLeftTopEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 15, static unit => unit.Left.IsAliveAndNotDead() ? default : unit.Under, "FindAboveLeftTopEdgeRecursive");

    /// <summary>The unit of the row that is nearest to the tower.</summary>
    public static ContactInfoComponent FindLeftEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 50, static unit => unit.Left, nameof(FindLeftEdgeRecursive));

    /// <summary>The highest unit of the column.</summary>
    public static ContactInfoComponent FindAboveEdgeRecursive(this ContactInfoComponent contactInfo) =>
        Walk(contactInfo, 50, static unit => unit.Above, nameof(FindAboveEdgeRecursive));

    /// <summary>
    /// Puts the unit on another one, or on the road. Several units may stand on the same one, which links back only to the last.
    /// </summary>
    internal static void StandOn(this ContactInfoComponent unit, AliveEntity support)
    {
        // The search for a support goes from neighbour to neighbour, and may end at the unit itself.
        if (support.Is(unit.Owner))
            support = default;
        if (unit.Under.IsAliveAndNotDead() && unit.Under.GetContactInfo() is var former && former.Above.Is(unit.Owner))
            former.Above = default;

        unit.Under = support;
        if (support.IsAliveAndNotDead())
            support.GetContactInfo().Above = unit.Owner.GetAliveEntity();
    }

    /// <summary>Links the unit with its neighbour towards the tower, and unlinks it from the former one.</summary>
    internal static void StandBehind(this ContactInfoComponent unit, AliveEntity left)
    {
        if (unit.Left.IsAliveAndNotDead() && unit.Left.GetContactInfo() is var former && former.Right.Is(unit.Owner))
            former.Right = default;

        unit.Left = left;
        if (left.IsAliveAndNotDead())
            left.GetContactInfo().Right = unit.Owner.GetAliveEntity();
    }

    internal static bool Is(this AliveEntity remembered, Entity entity) => remembered.IsAlive && ReferenceEquals(remembered.Entity, entity);

    /// <summary>
    /// Whether the entity is farther from the tower than the other. At the same place, the one with the higher index counts as farther.
    /// </summary>
    internal static bool IsBehind(this Entity entity, Entity other)
    {
        var way = entity.GetPosition().X - other.GetPosition().X;
        return way > 0 || (way == 0 && entity.Index > other.Index);
    }

    /// <summary>Whether the two can run into each other: they are of the same line, layer and size.</summary>
    internal static bool IsOnLineOf(this Entity entity, Entity other) =>
        entity.TryGetComponent(out RoadLineComponent? line) && other.TryGetComponent(out RoadLineComponent? otherLine)
        && line.LineId == otherLine.LineId && LayerOf(entity) == LayerOf(other) && HaveOneSize(entity, other);

    /// <summary>Goes from neighbour to neighbour as long as the next one is alive.</summary>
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
