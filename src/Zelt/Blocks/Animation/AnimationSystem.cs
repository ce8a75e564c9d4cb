using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Sets the parameters of the animator in the entity's view. Commands that come before the view are ignored.")]
public sealed class AnimationSystem : BaseViewSystem,
    IReactCommand<BoolAnimationCommand>, IReactCommand<FloatAnimationCommand>, IReactCommand<TriggerAnimationCommand>
{
    [Required] public AnimatorStateComponent AnimatorStateComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(BoolAnimationCommand command)
    {
        if (isReady)
            AnimatorStateComponent.State.SetBool(command.Index, command.Value);
    }

    public void CommandReact(FloatAnimationCommand command)
    {
        if (isReady)
            AnimatorStateComponent.State.SetFloat(command.Index, command.Value, GameEngine.Current.Clock.Delta, command.Damp);
    }

    public void CommandReact(TriggerAnimationCommand command)
    {
        if (isReady)
            AnimatorStateComponent.Animator?.SetTrigger(command.Index);
    }

    protected override void InitAfterViewLocal()
    {
    }

    protected override void ResetLocal()
    {
    }
}
