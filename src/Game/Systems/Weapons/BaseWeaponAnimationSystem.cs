using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Moves a weapon's skeleton: while it has nothing to do, and with each ability that has an animation.</summary>
public abstract class BaseWeaponAnimationSystem : ViewPartSystem<WeaponSkeltaAnimationMonoComponent>, IReactCommand<ExecuteAbilityByTypeCommand>
{
    [Required] private SkeltaAnimationMapComponent skeltaAnimationMap = null!;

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

    protected void Play(int animationId)
    {
        if (skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            part?.SetAnimation(animationId, animation.TrackIndex, animation.IsLoop);
    }

    private void Stop(int animationId)
    {
        if (part is null || !skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            return;

        part.ClearTrack(animation.TrackIndex);
        part.SetToSetupPose();
    }
}
