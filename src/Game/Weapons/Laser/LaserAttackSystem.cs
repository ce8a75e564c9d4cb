using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Abilities", "Hurts the weapon's target again and again")]
public sealed class LaserAttackSystem : HeldAttackSystem
{
    protected override void BreakOff() => End();

    protected override void Strike(Entity weapon, float damage)
    {
        if (weapon.TryGetComponent(out CurrentAttackTargetComponent? aim) && aim.CurrentTarget.IsAliveAndNotDead())
            aim.CurrentTarget.Entity!.Command(new DamageCommand<float> { DamageDealer = weapon, DamageValue = damage });
    }
}
