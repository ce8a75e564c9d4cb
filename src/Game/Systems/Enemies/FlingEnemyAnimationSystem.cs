using ZeltFramework.Core;

namespace Systems;

public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
