using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>
/// Moves units towards the tower. Each follows its left neighbour closely, or walks if it has none, also over the heads of
/// units below, until a barrier stops it.
/// </summary>
internal sealed class CrowdPressing(CrowdMoves moves, CrowdRowShifts rowShifts)
{
    /// <summary>How much faster a unit walks on the front unit of the row below.</summary>
    private const float HurryOnHeads = 1.5f;

    /// <summary>
    /// A smaller distance is a rounding error. A unit that moved by it would tremble, and all guns would aim at it again and again.
    /// </summary>
    private const float Flush = 0.0001f;

    public void Move(Entity unit, float delta)
    {
        if (!unit.TryGetBodyBounds(out var body))
            return;

        var contacts = unit.GetComponent<ContactInfoComponent>();
        LeaveWrongNeighbour(contacts);
        if (unit.TryGetComponent(out StopedByBarrierTagComponent? held) && held.Barrier.IsAliveAndNotDead())
            PressAgainstBarrier(contacts, body, held.Barrier);
        else
            GoOn(contacts, body, delta);
    }

    /// <summary>Forgets a left neighbour that is really behind this unit: the two would push each other to the right for ever.</summary>
    private static void LeaveWrongNeighbour(ContactInfoComponent contacts)
    {
        if (contacts.Left.IsAliveAndNotDead() && contacts.Left.Entity!.IsBehind(contacts.Owner))
            contacts.StandBehind(default);
    }

    private void GoOn(ContactInfoComponent contacts, Bounds body, float delta)
    {
        var unit = contacts.Owner;
        if (contacts.Left.IsAliveAndNotDead())
        {
            if (contacts.Left.TryGetBodyBounds(out var left))
                moves.Approach(unit, unit.GetPosition().X + left.Max.X - body.Min.X, delta);
            else
                contacts.Left = default;
        }
        else if (!unit.ContainsMask<FallingInProgressTagComponent>())
        {
            Walk(contacts, delta);
        }

        if (contacts.Under.IsAliveAndNotDead())
            StepToNextHead(contacts, body);
    }

    private void Walk(ContactInfoComponent contacts, float delta)
    {
        var unit = contacts.Owner;
        var isOnHeads = contacts.Under.IsAliveAndNotDead();
        if (!isOnHeads && unit.ContainsMask<StoppedForAttackTagComponent>())
            return;

        var isFirst = isOnHeads && !contacts.Under.GetContactInfo().Left.IsAliveAndNotDead();
        MoveBy(unit, -unit.GetComponent<MoveSpeedComponent>().Value * (isFirst ? HurryOnHeads : 1) * delta);
    }

    private static void StepToNextHead(ContactInfoComponent contacts, Bounds body)
    {
        if (!contacts.Under.TryGetBodyBounds(out var support))
        {
            contacts.Under = default;
            return;
        }

        var below = contacts.Under.GetContactInfo();
        var next = below.Left;
        if (body.Max.X < support.Min.X)
        {
            if (next.IsAliveAndNotDead())
                contacts.StandOn(next);
            else if (below.Under.IsAliveAndNotDead() && below.FindUnderLeftTopEdgeRecursive() is { } lower && lower.IsAlive())
                contacts.StandOn(lower.Owner.GetAliveEntity());
            else
                contacts.StandOn(default);
        }
        else if (next.IsAliveAndNotDead() && !next.Entity!.ContainsMask<FirstRowShiftTagComponent>()
            && next.TryGetBodyBounds(out var nextBody) && nextBody.Center.X > body.Min.X)
        {
            contacts.StandOn(next);
        }
    }

    private void PressAgainstBarrier(ContactInfoComponent contacts, Bounds body, AliveEntity barrier)
    {
        if (!barrier.TryGetBodyBounds(out var wall))
            return;

        var unit = contacts.Owner;
        // The lower unit slides out from under the upper one, but only if nobody is behind it: it would push the whole row away from the
        // tower.
        if (!contacts.Under.IsAliveAndNotDead() && !contacts.Right.IsAliveAndNotDead() && contacts.Above.IsAliveAndNotDead()
            && contacts.Above.Entity!.ContainsMask<StopedByBarrierTagComponent>())
            rowShifts.Begin(unit, barrier);

        var way = wall.Max.X - body.Min.X;
        if (MathF.Abs(way) > Flush)
            MoveBy(unit, way);

        if (contacts.Under.IsAliveAndNotDead() && contacts.Under.TryGetBodyBounds(out var support) && body.Max.X < support.Min.X)
            StepDown(contacts);
    }

    /// <summary>
    /// The unit below has slid away from the barrier. This unit steps onto the next one of that row or, if there is none, comes down into
    /// the row with the column above it.
    /// </summary>
    private static void StepDown(ContactInfoComponent contacts)
    {
        var (former, below) = (contacts.Under, contacts.Under.GetContactInfo());
        if (below.Left.IsAliveAndNotDead())
        {
            contacts.StandOn(below.Left);
            return;
        }

        GameEngine.Current.Log.Info("Left is dead or not alive");
        var isShift = former.Entity!.ContainsMask<FirstRowShiftTagComponent>();
        if (isShift)
            GameEngine.Current.Log.Info(nameof(FirstRowShiftTagComponent));
        else if (!below.Under.IsAliveAndNotDead())
        {
            contacts.StandOn(default);
            return;
        }

        var support = isShift ? default : below.Under.GetContactInfo().FindUnderLeftTopEdgeRecursive().Owner.GetAliveEntity();
        if (contacts.Above.IsAliveAndNotDead())
        {
            contacts.Above.Entity!.Command(new UpdateAboveContactCommand
            {
                Under = contacts.Owner.GetAliveEntity(),
                Right = contacts.Right,
                Left = contacts.Left,
            });
        }

        former.GetContactInfo().StandBehind(contacts.Owner.GetAliveEntity());
        contacts.StandOn(support);
    }

    private void MoveBy(Entity unit, float way) => moves.SetX(unit, unit.GetPosition().X + way);
}
