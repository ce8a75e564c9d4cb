using Commands;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Plays the animations of a weapon on a block")]
public sealed class WeaponAnimationSystem : BaseWeaponAnimationSystem, IReactGlobalCommand<BattleHasBegunCommand>,
    IReactCommand<SetAnimationCommand>
{
    public void CommandGlobalReact(BattleHasBegunCommand command) => Play(AnimationIdentifierMap.Loop);

    public void CommandReact(SetAnimationCommand command) => Play(command.AnimationId);
}
