using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>When a barrier stops two units that stand on each other, the lower one slides out until both have room on the road.</summary>
internal sealed class CrowdRowShifts(CrowdMoves moves)
{
    /// <summary>In world units per second.</summary>
    private const float ShiftingSpeed = 1;

    private readonly ZeltList<ShiftContext> shiftContexts = new();
    private readonly Queue<ShiftContext> shiftContextsForRemove = new();

    public void Begin(Entity lower, AliveEntity barrier)
    {
        lower.GetOrAddComponent<FirstRowShiftTagComponent>();
        shiftContexts.Add(new ShiftContext { Enemy = lower.GetAliveEntity(), Barrier = barrier });
    }

    public void Advance(float delta)
    {
        for (var i = 0; i < shiftContexts.Count; i++)
        {
            if (!Slide(ref shiftContexts[i], delta))
                shiftContextsForRemove.Enqueue(shiftContexts[i]);
        }
    }

    public void RemoveEnded()
    {
        while (shiftContextsForRemove.TryDequeue(out var ended))
        {
            shiftContexts.RemoveSwap(ended);
            if (ended.Enemy.IsAlive)
                ended.Enemy.Entity.RemoveComponent<FirstRowShiftTagComponent>();
        }
    }

    public void Clear()
    {
        RemoveEnded();
        shiftContexts.Clear();
    }

    /// <summary>Moves the lower unit. Returns false when the shift is over.</summary>
    private bool Slide(ref ShiftContext shift, float delta)
    {
        if (!shift.Barrier.IsAliveAndNotDead() || !shift.Enemy.IsAliveAndNotDead())
            return false;

        var lower = shift.Enemy.GetContactInfo();
        if (lower.Left.IsAliveAndNotDead() || !lower.Above.IsAliveAndNotDead())
            return false;

        if (!lower.Above.TryGetBodyBounds(out var upperBody) || !shift.Enemy.TryGetBodyBounds(out var lowerBody))
            return true;

        if (upperBody.Max.X > lowerBody.Min.X)
        {
            shift.Progress += ShiftingSpeed * delta;
            moves.Approach(lower.Owner, lower.Above.Entity!.GetPosition().X + shift.Progress, delta);
            return true;
        }

        var upper = lower.Above;
        upper.GetContactInfo().StandOn(lower.Under);
        lower.StandBehind(upper);
        return false;
    }

    private struct ShiftContext : IEquatable<ShiftContext>
    {
        public AliveEntity Enemy;
        public AliveEntity Barrier;

        /// <summary>How far the lower unit is to the right of the upper one.</summary>
        public float Progress;

        public readonly bool Equals(ShiftContext other) => Enemy.Equals(other.Enemy);
    }
}
