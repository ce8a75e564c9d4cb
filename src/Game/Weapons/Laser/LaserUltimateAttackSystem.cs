using System.Numerics;
using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Sweeps the road with the beams of all laser guns, which hurt the enemies that they cross in every frame")]
public sealed class LaserUltimateAttackSystem : SweepAttackSystem
{
    [Required] public CurrentLaserAttackPointComponent CurrentLaserAttackPointComponent = null!;

    private readonly List<LineHit> targetHits = new(32);

    /// <summary>Whom the guns have met while they swing round. They are hurt when the light comes.</summary>
    private readonly List<(AliveEntity Enemy, float Damage)> metInDark = new(32);

    protected override int WeaponId => WeaponIdentifierMap.LaserGun;

    protected override float FieldRatio => 0.8f;

    protected override AttackPointComponent Point => CurrentLaserAttackPointComponent;

    protected override void Begin(Entity weapon)
    {
        base.Begin(weapon);
        metInDark.Clear();
    }

    protected override void Strike(Entity weapon, float damage)
    {
        if (!AbilityOwner.IsAliveAndNotDead() || weapon.GetComponent<SpawnPointMonoComponentProviderComponent>()?.Get is not { } muzzle)
            return;

        var isDark = weapon.GetComponent<WeaponRotatorProviderComponent>().WeaponRotator.IsSwinging;
        if (!isDark)
            HurtWhomTheyMetInDark();

        var (from, to) = (muzzle.Position, CurrentLaserAttackPointComponent.AttackPoint);
        GameEngine.Current.Bodies.OnLine(from.AsVector2(), to.AsVector2(), ContactFilter2DComponent.Filter2D, targetHits);
        foreach (var hit in targetHits)
        {
            if (!hit.Collider.TryGetEntityFromCollision(out var hurt) || !hurt.IsAliveAndNotDead())
                continue;

            if (!hurt.ContainsMask<EnemyTagComponent>())
                ZeltDebug.LogDebug($"Target {hurt.ID} is not enemy", this);
            else if (isDark)
                metInDark.Add((hurt.GetAliveEntity(), damage));
            else
                Hurt(hurt, damage);
        }
    }

    protected override void Release(Entity weapon)
    {
        base.Release(weapon);
        weapon.RemoveComponent<ShowLaserAttackTagComponent>();
    }

    private void HurtWhomTheyMetInDark()
    {
        foreach (var (enemy, damage) in metInDark)
        {
            if (enemy.IsAliveAndNotDead())
                Hurt(enemy.Entity!, damage);
        }

        metInDark.Clear();
    }

    private void Hurt(Entity enemy, float damage) =>
        enemy.Command(new DamageCommand<float> { DamageDealer = AbilityOwner.Entity, DamageValue = damage });
}
