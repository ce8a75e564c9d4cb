using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Strikes at the nearest part of the tower as long as the tower stops the enemy.</summary>
public abstract class BaseBarrierAttackSystem : BaseSystem, IUpdatable, IStopsWithTime
{
    [Required] public CooldownComponent CooldownComponent = null!;
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    public override void InitSystem()
    {
    }

    public void UpdateLocal()
    {
        if (BattleOutcomeComponent.IsDecided || !Owner.IsAliveAndNotDead()
            || !Owner.TryGetComponent(out StopedByBarrierTagComponent? held) || !held.Barrier.IsAliveAndNotDead()
            || (CooldownComponent.IsOnCooldown && Owner.ContainsMask<OnCooldownTagComponent>()))
            return;

        var target = held.Barrier.Entity!;
        if (target.TryGetComponent(out TowerBlocksHolderComponent? tower))
        {
            if (tower.Blocks.Count == 0)
                return;

            target = Closest(tower.Blocks);
        }

        if (target is not null)
            Damage.Deal(Owner, target);
        Owner.StartCooldown(CooldownComponent.CalculatedMaxValue);
        Owner.Command(new AttackBeginCommand());
    }

    /// <summary>The block that is nearest to the enemy; null when the lowest block is gone.</summary>
    private Entity? Closest(ZeltList<AliveEntity> blocks)
    {
        if (!blocks[0].IsAlive)
            return null;

        Entity? closest = null;
        var (place, least) = (Owner.GetPosition(), float.PositiveInfinity);
        foreach (var block in blocks)
        {
            if (!block.IsAlive || Vector3.DistanceSquared(place, block.Entity.GetPosition()) is var distance && distance >= least)
                continue;

            (closest, least) = (block.Entity, distance);
        }

        return closest;
    }
}

[Documentation("Abilities", "For enemies that strike the tower as long as it stops them")]
public sealed class CommonAttackSystem : BaseBarrierAttackSystem;

[Documentation("Abilities", "For enemies that hold a saw against the tower")]
public sealed class SawAttackSystem : BaseBarrierAttackSystem;
