using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Lets the view act out what happens to its entity")]
public sealed class TweenSequenceAnimationSystem : ViewPartSystem<TweenSequencer>, IReactCommand<PlayAnimationCommand>
{
    public void CommandReact(PlayAnimationCommand command) => part?.Play(command.AnimationId);
}
