using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Plays the comic of its window on command, and sends a command when the comic is over.</summary>
/// <typeparam name="T">The command that is sent at the end.</typeparam>
public abstract class BaseComicsWindowSystem<T> : BaseSystem, IHaveActor, IReactCommand<PlayAnimationCommand> where T : struct, IGlobalCommand
{
    protected FrameAnimator frameAnimator = null!;

    public Actor? Actor { get; set; }

    protected abstract int Comics { get; }

    public override void InitSystem()
    {
        frameAnimator = Actor!.SceneObject.GetInTree<FrameAnimator>()!;
        frameAnimator.Completed += OnComicsEnd;
    }

    public void CommandReact(PlayAnimationCommand command)
    {
        if (command.AnimationId == Comics)
            PlayComics();
    }

    public void PlayComics() => frameAnimator.Play();

    protected void OnComicsEnd() => EntityManager.Command(new T());
}
