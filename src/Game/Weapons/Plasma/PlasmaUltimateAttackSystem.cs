using Commands;
using Components;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Sweeps the road with all plasma guns. An enemy that is hit on two colliders is hurt twice.")]
public sealed class PlasmaUltimateAttackSystem : SweepAttackSystem
{
    [Required] public CurrentPlasmaAttackPointComponent CurrentPlasmaAttackPointComponent = null!;
    [Required] public TimeBetweenAttackComponent TimeBetweenAttackComponent = null!;

    private readonly List<Collider2D> hits = new(64);

    private float currentTimeBetweenAttack;

    protected override int WeaponId => WeaponIdentifierMap.PlasmaGun;

    protected override float FieldRatio => 1;

    protected override AttackPointComponent Point => CurrentPlasmaAttackPointComponent;

    protected override void Begin(Entity weapon) => currentTimeBetweenAttack = 0;

    protected override bool IsTimeToStrike(float delta)
    {
        currentTimeBetweenAttack += delta;
        if (currentTimeBetweenAttack < TimeBetweenAttackComponent.Value)
            return false;

        currentTimeBetweenAttack = 0;
        return true;
    }

    protected override void Strike(Entity weapon, float damage)
    {
        weapon.FindBurning(ContactFilter2DComponent.Filter2D, hits);
        foreach (var hit in hits)
        {
            if (hit.TryGetEntityFromCollision(out var hurt) && hurt.ContainsMask<EnemyTagComponent>())
                hurt.Command(new DamageCommand<float> { DamageDealer = weapon, DamageValue = damage });
        }
    }
}
