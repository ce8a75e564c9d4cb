using ZeltFramework.Core;

namespace Systems;

/// <summary>For the hero's weapon, whose own object is its view.</summary>
public sealed class HeroWeaponAnimationSystem : BaseWeaponAnimationSystem
{
    public override void InitSystem()
    {
        base.InitSystem();
        Play(AnimationIdentifierMap.Loop);
    }
}
