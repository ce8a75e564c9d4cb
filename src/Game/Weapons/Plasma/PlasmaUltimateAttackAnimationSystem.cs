using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Abilities", "Keeps the plasma guns pointed at the place that the ultimate attack has reached")]
public sealed class PlasmaUltimateAttackAnimationSystem : SweepAnimationSystem
{
    [Required] public CurrentPlasmaAttackPointComponent CurrentPlasmaAttackPointComponent = null!;

    protected override int WeaponId => WeaponIdentifierMap.PlasmaGun;

    protected override AttackPointComponent Point => CurrentPlasmaAttackPointComponent;
}
