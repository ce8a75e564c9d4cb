using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Finds the support of each unit, and lets the unit fall if it hangs above that.</summary>
internal sealed class CrowdSupport(CrowdMoves moves)
{
    /// <summary>In world units per second. The speed stays the same during the whole fall.</summary>
    private const float FallingSpeed = 9.8f;

    /// <summary>A unit this far beyond the edge of its support no longer stands on it.</summary>
    private const float EdgeGap = 0.05f;

    private const float Touch = 0.01f;
    private const int MostDeadBelow = 15;

    public void Test(Entity unit, EntitiesFilter crowd, FieldInfoComponent field)
    {
        var contacts = unit.GetComponent<ContactInfoComponent>();
        TakeOverFromDead(contacts);
        if (contacts.Under.IsAliveAndNotDead())
        {
            if (!contacts.Under.TryGetBodyBounds(out var support))
            {
                contacts.Under = default;
                return;
            }

            if (!unit.TryGetBodyBounds(out var body) || body.Min.X <= support.Max.X + EdgeGap)
            {
                SetFalling(unit, unit.GetPosition().Y > support.Max.Y);
                return;
            }

            contacts.StandOn(HighestBelow(unit, body, crowd));
            if (contacts.Under.IsAlive)
                return;
        }

        if (unit.TryGetComponent(out RoadLineComponent? line))
            SetFalling(unit, unit.GetPosition().Y > field.GetGroundY(line.LineId));
    }

    public void Fall(Entity unit, FieldInfoComponent field, float delta)
    {
        var contacts = unit.GetComponent<ContactInfoComponent>();
        float ground;
        if (!contacts.Under.IsAliveAndNotDead())
        {
            ground = field.GetGroundY(unit.GetComponent<RoadLineComponent>().LineId);
        }
        else if (contacts.Under.TryGetBodyBounds(out var support))
        {
            ground = support.Max.Y;
        }
        else
        {
            contacts.Under = default;
            ground = 0;
        }

        moves.SetY(unit, MathF.Max(unit.GetPosition().Y - FallingSpeed * delta, ground));
    }

    /// <summary>
    /// When a unit in the middle of a column dies, the one above stands on the next below it, instead of falling through the whole column.
    /// </summary>
    private static void TakeOverFromDead(ContactInfoComponent contacts)
    {
        for (var step = 0; step < MostDeadBelow && contacts.Under.IsAlive && !contacts.Under.IsAliveAndNotDead(); step++)
            contacts.StandOn(contacts.Under.GetContactInfo().Under);
    }

    /// <summary>The unit on which a unit that was pushed off its support will land, if any.</summary>
    private static AliveEntity HighestBelow(Entity unit, Bounds body, EntitiesFilter crowd)
    {
        Entity? highest = null;
        var top = float.NegativeInfinity;
        foreach (var other in crowd)
        {
            if (other == unit || !other.IsOnLineOf(unit) || !other.TryGetBodyBounds(out var bounds)
                || bounds.Max.Y > body.Min.Y + Touch || bounds.Max.Y <= top
                || bounds.Max.X <= body.Min.X + Touch || bounds.Min.X >= body.Max.X - Touch)
                continue;

            (highest, top) = (other, bounds.Max.Y);
        }

        return new AliveEntity(highest);
    }

    private static void SetFalling(Entity unit, bool isFalling)
    {
        if (isFalling)
            unit.GetOrAddComponent<FallingInProgressTagComponent>();
        else
            unit.RemoveComponent<FallingInProgressTagComponent>();
    }
}
