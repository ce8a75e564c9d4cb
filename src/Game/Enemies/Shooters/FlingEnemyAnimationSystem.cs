using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Lets an enemy that flies hover, shoot and die")]
public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
