using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Plays a flying enemy's animations: hovering, shooting and dying")]
public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
