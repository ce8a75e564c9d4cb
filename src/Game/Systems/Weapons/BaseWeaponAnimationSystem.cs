using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Moves a weapon's skeleton: while it has nothing to do, and with each ability that has an animation.</summary>
public abstract class BaseWeaponAnimationSystem : BaseSystem, IHaveActor, IReactCommand<ExecuteAbilityByTypeCommand>
{
    [Required] private SkeltaAnimationMapComponent skeltaAnimationMap = null!;

    private WeaponSkeltaAnimationMonoComponent? weaponSkeltaAnimation;

    public Actor? Actor { get; set; }

    public override void InitSystem() => FindSkeleton();

    public virtual void CommandReact(ExecuteAbilityByTypeCommand command)
    {
        if (command.Enable)
            Play(command.TypeIndex);
        else
            Stop(command.TypeIndex);
    }

    public override void Dispose()
    {
        base.Dispose();
        ForgetSkeleton();
    }

    protected void FindSkeleton()
    {
        weaponSkeltaAnimation = Actor!.SceneObject.GetInTree<WeaponSkeltaAnimationMonoComponent>();
        Play(AnimationIdentifierMap.Idle);
    }

    protected void ForgetSkeleton() => weaponSkeltaAnimation = null;

    protected void Play(int animationId)
    {
        if (skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            weaponSkeltaAnimation?.SetAnimation(animationId, animation.TrackIndex, animation.IsLoop);
    }

    private void Stop(int animationId)
    {
        if (!skeltaAnimationMap.TryGetAnimationReferenceById(animationId, out var animation))
            return;

        weaponSkeltaAnimation?.ClearTrack(animation.TrackIndex);
        weaponSkeltaAnimation?.SetToSetupPose();
    }
}
