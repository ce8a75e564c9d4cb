using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>For the weapons of blocks, which get another skeleton with each level.</summary>
public sealed class WeaponAnimationSystem : BaseWeaponAnimationSystem, IReactGlobalCommand<BattleHasBegunCommand>
{
    public void CommandGlobalReact(BattleHasBegunCommand command) => Play(AnimationIdentifierMap.Loop);
}
