using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Plays the view's scenarios for the action that a PlayAnimationCommand names")]
public sealed class TweenSequenceAnimationSystem : ViewPartSystem<TweenSequencer>, IReactCommand<PlayAnimationCommand>
{
    public void CommandReact(PlayAnimationCommand command) => part?.Play(command.AnimationId);
}
