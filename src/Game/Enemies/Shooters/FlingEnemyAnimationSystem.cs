using System.Numerics;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Plays a flying enemy's animations: hovering, shooting and dying")]
public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    /// <summary>He flies alone: shots at his picture would pass beside his body, and hit nobody.</summary>
    protected override Vector2 Spread => Vector2.Zero;

    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
