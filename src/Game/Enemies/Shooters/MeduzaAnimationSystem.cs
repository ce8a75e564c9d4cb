using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Plays the animations of an enemy that shoots from its muzzles in turn")]
public sealed class MeduzaAnimationSystem : BaseShooterAnimationSystem
{
    [Required] public AttackEmittersMapComponent AttackEmittersMapComponent = null!;

    private int attackCounter;

    protected override string Name => $"{Owner.ID}, {Owner.Index}, {Owner.Generation}";

    protected override int? ChooseAttack()
    {
        var order = attackCounter++ % Math.Max(AttackEmittersMapComponent.Count, 1);
        return AttackEmittersMapComponent.TryGetAnimationIdByEmitterOrder(order, out var attack) ? attack : null;
    }
}
