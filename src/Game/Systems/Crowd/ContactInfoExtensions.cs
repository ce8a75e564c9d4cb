using System.Diagnostics.CodeAnalysis;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>The crowd's net of neighbours: who stands on whom, and who beside whom.</summary>
public static class ContactInfoExtensions
{
    private const int HighestColumn = 50;
    private const int LongestRow = 50;
    private const int MostStepsDown = 15;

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
    public static ContactInfoComponent FindUnderLeftTopEdgeRecursive(this ContactInfoComponent contactInfo)
    {
        for (var step = 0; step < MostStepsDown; step++)
        {
            if (contactInfo.Left.IsAliveAndNotDead() || !contactInfo.Under.IsAliveAndNotDead())
                return contactInfo;

            contactInfo = contactInfo.Under.GetContactInfo();
        }

        ZeltDebug.LogError("FindAboveLeftTopEdgeRecursive is looping");
        return contactInfo;
    }

    public static ContactInfoComponent FindLeftEdgeRecursive(this ContactInfoComponent contactInfo)
    {
        for (var step = 0; step < LongestRow; step++)
        {
            if (!contactInfo.Left.IsAliveAndNotDead())
                return contactInfo;

            contactInfo = contactInfo.Left.GetContactInfo();
        }

        ZeltDebug.LogError("FindLeftEdgeRecursive is looping");
        return contactInfo;
    }

    public static ContactInfoComponent FindAboveEdgeRecursive(this ContactInfoComponent contactInfo)
    {
        for (var step = 0; step < HighestColumn; step++)
        {
            if (!contactInfo.Above.IsAliveAndNotDead())
                return contactInfo;

            contactInfo = contactInfo.Above.GetContactInfo();
        }

        ZeltDebug.LogError("FindAboveEdgeRecursive is looping");
        return contactInfo;
    }

    /// <summary>Several may stand on one head, but only the last to come is known there.</summary>
    internal static void StandOn(this ContactInfoComponent unit, AliveEntity support)
    {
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

    /// <summary>Only those of one line, and of one size, meet.</summary>
    internal static bool IsOnLineOf(this Entity entity, Entity other) =>
        entity.TryGetComponent(out RoadLineComponent? line) && other.TryGetComponent(out RoadLineComponent? otherLine)
        && line.LineId == otherLine.LineId && LayerOf(entity) == LayerOf(other);

    private static int LayerOf(Entity entity) => entity.TryGetComponent(out PhysicsLayerComponent? layer) ? layer.Layer : 0;
}
