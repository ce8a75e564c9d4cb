using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Plays the animations of a weapon on a block")]
public sealed class WeaponAnimationSystem : BaseWeaponAnimationSystem, IReactGlobalCommand<BattleHasBegunCommand>
{
    public void CommandGlobalReact(BattleHasBegunCommand command) => Play(AnimationIdentifierMap.Loop);
}
