using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Abilities", "Turns the plasma guns along with the ultimate attack")]
public sealed class PlasmaUltimateAttackAnimationSystem : SweepAnimationSystem
{
    [Required] public CurrentPlasmaAttackPointComponent CurrentPlasmaAttackPointComponent = null!;

    protected override int WeaponId => WeaponIdentifierMap.PlasmaGun;

    protected override AttackPointComponent Point => CurrentPlasmaAttackPointComponent;
}
