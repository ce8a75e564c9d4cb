using Components;
using ZeltFramework.Core;

namespace Systems;

public sealed class PlasmaUltimateAttackAnimationSystem : SweepAnimationSystem
{
    [Required] public CurrentPlasmaAttackPointComponent CurrentPlasmaAttackPointComponent = null!;

    protected override int WeaponId => WeaponIdentifierMap.PlasmaGun;

    protected override AttackPointComponent Point => CurrentPlasmaAttackPointComponent;
}
