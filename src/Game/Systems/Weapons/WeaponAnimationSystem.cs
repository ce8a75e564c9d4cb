using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>For the weapons of blocks, which get another skeleton with each level.</summary>
public sealed class WeaponAnimationSystem : BaseWeaponAnimationSystem, IInitAfterView, IReactGlobalCommand<BattleHasBegunCommand>
{
    public void InitAfterView() => FindSkeleton();

    public void Reset() => ForgetSkeleton();

    public void CommandGlobalReact(BattleHasBegunCommand command) => Play(AnimationIdentifierMap.Loop);

    public override void CommandReact(ExecuteAbilityByTypeCommand command)
    {
        if (Owner.ContainsMask<ViewReadyTagComponent>())
            base.CommandReact(command);
    }
}
