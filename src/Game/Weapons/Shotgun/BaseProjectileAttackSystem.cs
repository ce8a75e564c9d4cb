using System.Numerics;
using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>
/// Shoots from the muzzle of the weapon that has the ability, or of the entity itself where that is no ability. Each shot hurts as the
/// shooter does, and whoever asked for it has to load again.
/// </summary>
public abstract class BaseProjectileAttackSystem : BaseAbilitySystem, IReactCommand<AddComponentReactLocalCommand<ViewReadyTagComponent>>
{
    [Required] private ProjectileHolderComponent projectileHolderComponent = null!;
    [Required] private CountersHolderComponent countersHolder = null!;
    [Required] private CooldownComponent cooldownComponent = null!;

    private SpawnPointMonoComponent? spawnPointMonoComponent;

    /// <summary>How many shots lie ready from the start.</summary>
    protected abstract int PooledCount { get; }

    private Entity? Shooter => AbilityOwnerComponent.OwnerOrSelf(Owner);

    public override void InitSystem()
    {
        spawnPointMonoComponent = Shooter is { } shooter && shooter.TryGetComponent(out ActorProviderComponent? provider)
            ? provider.Actor.SceneObject.GetInTree<SpawnPointMonoComponent>()
            : null;
        var pool = Owner.World.GetSingleSystem<PoolingSystem>()!;
        GameEngine.Current.MainThread.Forget(pool.Warmup(projectileHolderComponent.Projectile, PooledCount));
    }

    /// <summary>The muzzle may have come with the view.</summary>
    public void CommandReact(AddComponentReactLocalCommand<ViewReadyTagComponent> command) => InitSystem();

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (!enable || !owner.IsAlive() || spawnPointMonoComponent is not { Host.Exists: true } muzzle)
            return;

        owner.StartCooldown(cooldownComponent.Value);
        Shoot(muzzle);
    }

    public override void Dispose()
    {
        base.Dispose();
        spawnPointMonoComponent = null;
    }

    protected abstract void Shoot(SpawnPointMonoComponent muzzle);

    /// <summary>A shot that leaves the muzzle. Its speed is up to the caller.</summary>
    /// <param name="rotation">Where it flies; straight out of the muzzle without it.</param>
    /// <param name="groundLevel">How low it may fly.</param>
    protected async Task<Entity> Fire(SpawnPointMonoComponent muzzle, Quaternion? rotation = null, float? groundLevel = null)
    {
        // Whoever shoots may be gone when the shot arrives from the pool.
        var abilityOwner = AbilityOwner;
        var counters = Owner.ContainsMask<AbilityTagComponent>() ? Shooter?.GetComponent<CountersHolderComponent>() : countersHolder;
        var damage = counters?.GetCounter<ICounter<float>>(CounterIdentifierContainerMap.Damage);

        var actor = await projectileHolderComponent.Projectile.GetActorFromPool<Actor>();
        actor.SceneObject.Position = muzzle.Position;
        actor.SceneObject.Rotation = rotation ?? muzzle.Rotation;
        var shot = actor.Entity!;
        if (groundLevel is { } level)
            shot.AddComponent<TargetYLevelComponent>().YLevel = level;
        actor.InitEntity();

        if (damage is not null)
            shot.GetOrAddComponent<CountersHolderComponent>().SetOrAddCounter(damage);
        shot.GetOrAddComponent<AbilityOwnerComponent>().AbilityOwner = abilityOwner;
        return shot;
    }
}
