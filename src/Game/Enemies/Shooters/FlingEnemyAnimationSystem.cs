using System.Numerics;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Enemy", "Plays a flying enemy's animations: hovering, shooting and dying")]
public sealed class FlingEnemyAnimationSystem : BaseShooterAnimationSystem
{
    /// <summary>Flyers hover in the same place, for nothing holds them apart.</summary>
    protected override Vector2 Spread => new(0.35f, 0.3f);

    protected override int? ChooseAttack() => AnimationIdentifierMap.Attack;
}
