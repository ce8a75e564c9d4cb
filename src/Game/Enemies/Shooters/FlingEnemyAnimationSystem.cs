using System.Numerics;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Plays a flying enemy's animations: hovering, shooting and dying")]
public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    /// <summary>Flyers keep apart from where they see each other.</summary>
    protected override Vector2 Spread => Vector2.Zero;

    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
