/*
 * Reacts to an enemy's trigger contacts and to the tower's barrier. On contact, IsInTheWay decides
 * whether the other unit blocks this one; StopBehind then records it in StoppedByEnemyTagComponent
 * and sends StoppedCommand, and the exit from that same unit removes the record. UpdateLocal
 * repeats StoppedCommand while WhomItCouldClimb finds a unit to climb. Separately, gaining or
 * losing StopedByBarrierTagComponent enables or disables the held ability on the tower.
 */
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Stops an enemy behind the next one on its line, and uses its ability on the tower while the tower stops it")]
public sealed class CollisionAbilitySystem : BaseSystem, IUpdatable,
    IReactCommand<Trigger2dEnterCommand>, IReactCommand<Trigger2dExitCommand>, IReactCommand<RemoveSlowDownEffectCommand>,
    IReactCommand<AddComponentReactLocalCommand<StopedByBarrierTagComponent>>,
    IReactCommand<RemoveComponentReactLocalCommand<StopedByBarrierTagComponent>>
{
    private const float Patience = 0.3f;

    [Required] public RoadLineComponent RoadLineComponent = null!;
    [Required] public ColliderAbilityHolderComponent ColliderAbilityHolderComponent = null!;

    private float timeBehind;

    public override void InitSystem()
    {
    }

    /// <summary>
    /// Lets an enemy that still waits behind another one after a while try again to climb it: the contact was reported only once, and the
    /// way up may have been closed at that moment.
    /// </summary>
    public void UpdateLocal()
    {
        if (WhomItCouldClimb() is not { } obstacle)
        {
            timeBehind = 0;
            return;
        }

        // Counts on even if the obstacle changes meanwhile. With a Delta of 0.2 the sum is 0.2,
        // then 0.4, so the command goes out on the second update and the count starts again.
        timeBehind += GameEngine.Current.Clock.Delta;
        if (timeBehind < Patience)
            return;

        timeBehind = 0;
        EntityManager.Command(new StoppedCommand { Stopped = Owner, Obstacle = obstacle });
    }

    public void CommandReact(Trigger2dEnterCommand command)
    {
        if (command.Collider.TryGetEntityFromCollision(out var other) && IsInTheWay(other))
            StopBehind(other);
    }

    public void CommandReact(Trigger2dExitCommand command)
    {
        // Only the recorded unit's exit ends the stop; leaving another collider changes nothing.
        if (!Owner.TryGetComponent(out StoppedByEnemyTagComponent? stopped) || !command.Collider.TryGetEntityFromCollision(out var other)
            || !stopped.Enemy.Is(other))
            return;

        stopped.RemoveComponentReactLocal();
        Owner.RemoveComponent(stopped);
    }

    public void CommandReact(AddComponentReactLocalCommand<StopedByBarrierTagComponent> command) => UseAbility(Tower, enable: true);

    public void CommandReact(RemoveComponentReactLocalCommand<StopedByBarrierTagComponent> command) => UseAbility(Tower, enable: false);

    public void CommandReact(RemoveSlowDownEffectCommand command) => UseAbility(command.Target, enable: false);

    /// <summary>
    /// Null while no tower exists; the ability command is still sent then, without a target.
    /// </summary>
    private Entity? Tower => EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner;

    private void UseAbility(Entity? target, bool enable) => Owner.Command(new ExecuteAbilityByIDCommand
    {
        AbilityIndex = ColliderAbilityHolderComponent.PassiveAbilityId,
        Target = target,
        Owner = Owner,
        Enable = enable,
    });

    private bool IsInTheWay(Entity other)
    {
        if (!other.ContainsMask<EnemyTagComponent>() || Owner.ContainsMask<JumpingInProgressTagComponent>()
            || !Owner.IsOnLineOf(other))
            return false;

        // A unit stopped by the barrier blocks whichever of the two is farther from the tower, so
        // this comes before the position check.
        if (other.ContainsMask<StopedByBarrierTagComponent>())
            return true;

        // Two touching units may each get the contact. Refusing one that already waits for this
        // unit keeps them from stopping each other.
        var isStoppedByThis = other.TryGetComponent(out StoppedByEnemyTagComponent? stopped) && stopped.Enemy.Is(Owner);
        return !isStoppedByThis && other.ContainsMask<EngineTransformComponent>() && Owner.IsBehind(other);
    }

    private void StopBehind(Entity other)
    {
        Owner.GetOrAddComponent<StoppedByEnemyTagComponent>().Enemy = other.GetAliveEntity();
        Owner.GetOrAddComponent<MovingHorizontalByCrowdTagComponent>().AddComponentReactLocal();
        EntityManager.Command(new StoppedCommand { Stopped = Owner, Obstacle = other });
    }

    /// <summary>The unit in front of this one, if this one only waits behind it and the way up is free.</summary>
    private Entity? WhomItCouldClimb()
    {
        // Needs a free end of a row: nobody alive above or to the right, and a living neighbour on
        // the left.
        if (!Owner.ContainsMask<MovingHorizontalByCrowdTagComponent>() || Owner.ContainsMask<StopedByBarrierTagComponent>()
            || Owner.ContainsMask<JumpingInProgressTagComponent>() || Owner.ContainsMask<FallingInProgressTagComponent>()
            || !Owner.IsAliveAndNotDead() || !Owner.TryGetComponent(out ContactInfoComponent? contacts)
            || contacts.Above.IsAliveAndNotDead() || contacts.Right.IsAliveAndNotDead() || !contacts.Left.IsAliveAndNotDead())
            return null;

        var (obstacle, ahead) = (contacts.Left.Entity!, contacts.Left.GetContactInfo());
        // No second try at a unit that the tower stops on the road: the two would change places for ever.
        var isHeldOnRoad = obstacle.ContainsMask<StopedByBarrierTagComponent>() && !ahead.Under.IsAliveAndNotDead();
        // A unit that the tower stops while it stands on another one may still be climbed,
        // provided that nobody alive stands on it.
        return isHeldOnRoad || ahead.Above.IsAliveAndNotDead() ? null : obstacle;
    }
}
