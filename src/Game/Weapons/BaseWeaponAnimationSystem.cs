using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Plays a weapon's idle animation, and one for each ability that has an animation.</summary>
public abstract class BaseWeaponAnimationSystem : WeaponSkeletonSystem, IReactCommand<ExecuteAbilityByTypeCommand>
{
    public override void InitSystem()
    {
        base.InitSystem();
        Play(AnimationIdentifierMap.Idle);
    }

    public void CommandReact(ExecuteAbilityByTypeCommand command)
    {
        if (command.Enable)
            Play(command.TypeIndex);
        else
            Stop(command.TypeIndex);
    }
}
