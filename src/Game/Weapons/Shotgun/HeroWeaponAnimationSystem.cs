using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Weapon", "Lets the hero's weapon act, whose own object is its view")]
public sealed class HeroWeaponAnimationSystem : BaseWeaponAnimationSystem
{
    public override void InitSystem()
    {
        base.InitSystem();
        Play(AnimationIdentifierMap.Loop);
    }
}
