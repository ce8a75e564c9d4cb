using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Makes a unit that is stopped by another one jump onto it. If the way up is not free, the unit stays behind it.</summary>
internal sealed class CrowdJumps(CrowdMoves moves, JumpingSettingsComponent settings)
{
    private readonly Queue<(AliveEntity Stopped, AliveEntity Obstacle)> jumpQueue = new();

    public void Add(StoppedCommand stop) => jumpQueue.Enqueue((new AliveEntity(stop.Stopped), new AliveEntity(stop.Obstacle)));

    public void Clear() => jumpQueue.Clear();

    public void Advance(Entity unit, float delta)
    {
        var jump = unit.GetComponent<JumpingInProgressTagComponent>();
        jump.CurrentTime += delta;
        var progress = jump.CurrentTime / jump.Duration;
        if (!jump.Obstacle.IsAliveAndNotDead() || progress >= 1)
        {
            unit.RemoveComponent<JumpingInProgressTagComponent>();
            unit.Command(new AnimationEventCommand { Id = AnimationEventIdentifierMap.EndJump });
            return;
        }

        if (!jump.Obstacle.TryGetBodyBounds(out var obstacle))
            return;

        var start = jump.Obstacle.Entity!.GetPosition() + new Vector3(jump.StartPositionOffset, 0);
        var place = jump.JumpingCurves.GetValueByCurves(progress, start, obstacle.Max);
        moves.Set(unit, place.AsVector2());
    }

    /// <param name="heapsGrow">False lets nobody climb onto those who stand on others.</param>
    public void BeginWaiting(bool heapsGrow)
    {
        while (jumpQueue.TryDequeue(out var stop))
        {
            if (IsReady(stop.Stopped) && IsReady(stop.Obstacle) && !stop.Obstacle.Entity!.ContainsMask<TowerTagComponent>())
                JumpOrQueueUp(stop.Stopped.Entity!, stop.Obstacle.Entity, heapsGrow);
        }

        static bool IsReady(AliveEntity unit) =>
            unit.IsAliveAndNotDead() && !unit.Entity!.ContainsMask<JumpingInProgressTagComponent>();
    }

    private void JumpOrQueueUp(Entity unit, Entity obstacle, bool heapsGrow)
    {
        if (!unit.TryGetComponent(out ContactInfoComponent? contacts) || !obstacle.TryGetComponent(out ContactInfoComponent? ahead))
            return;

        var isSteady = !obstacle.ContainsMask<FallingInProgressTagComponent>() || contacts.Under.IsAliveAndNotDead();
        var isTooHigh = !heapsGrow && ahead.Under.IsAliveAndNotDead();
        if (isTooHigh || !isSteady || ahead.Above.IsAliveAndNotDead() || contacts.Above.IsAliveAndNotDead() || contacts.Right.IsAliveAndNotDead())
        {
            contacts.StandBehind(obstacle.GetAliveEntity());
            return;
        }

        Begin(unit, obstacle, isFromRoad: !ahead.Under.IsAliveAndNotDead());
        contacts.StandOn(obstacle.GetAliveEntity());
        contacts.StandBehind(default);
        contacts.Right = ahead.Right = default;
        if (unit.TryGetComponent(out StoppedByEnemyTagComponent? stopped))
        {
            stopped.RemoveComponentReactLocal();
            unit.RemoveComponent(stopped);
        }
    }

    private void Begin(Entity unit, Entity obstacle, bool isFromRoad)
    {
        var way = unit.GetPosition() - obstacle.GetPosition();
        var isSecond = isFromRoad && ContactInfoExtensions.GetRandomBool();
        var jump = unit.GetOrAddComponent<JumpingInProgressTagComponent>();
        jump.Obstacle = obstacle.GetAliveEntity();
        jump.StartPositionOffset = way.AsVector2();
        jump.CurrentTime = 0;
        jump.Duration = isSecond ? settings.Duration2 : settings.Duration;
        jump.JumpingCurves = isSecond ? settings.JumpingCurves2 : settings.JumpingCurves;
        unit.Command(new AnimationEventCommand { Id = AnimationEventIdentifierMap.StartJump });
    }
}
