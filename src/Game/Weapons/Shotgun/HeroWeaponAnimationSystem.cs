using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Weapon", "Plays the animations of the hero's weapon")]
public sealed class HeroWeaponAnimationSystem : BaseWeaponAnimationSystem
{
    public override void InitSystem()
    {
        base.InitSystem();
        Play(AnimationIdentifierMap.Loop);
    }
}
