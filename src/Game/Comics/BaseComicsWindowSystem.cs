using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Plays the comic of its window when it is told to, and tells when it has been seen.</summary>
/// <typeparam name="T">What the end is called.</typeparam>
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
