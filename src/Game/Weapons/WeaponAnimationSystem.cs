using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Lets the weapons of blocks act, which get another skeleton with each level")]
public sealed class WeaponAnimationSystem : BaseWeaponAnimationSystem, IReactGlobalCommand<BattleHasBegunCommand>
{
    public void CommandGlobalReact(BattleHasBegunCommand command) => Play(AnimationIdentifierMap.Loop);
}
