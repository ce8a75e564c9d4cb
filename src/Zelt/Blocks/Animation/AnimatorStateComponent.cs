using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation", "State", "The animator of the entity's view, with the parameters that outlive it")]
public sealed class AnimatorStateComponent : BaseComponent, IHaveActor, IInitAfterView, IDisposable
{
    [Field(0), NonSerialized] public AnimatorState State = new();

    public Actor? Actor { get; set; }

    public Animator? Animator { get; private set; }

    /// <summary>Whether there is an animator.</summary>
    public bool Activated { get; private set; }

    public override void Init()
    {
        if (!Owner.ContainsMask<ViewReferenceGameObjectComponent>() && !Owner.ContainsMask<ViewDependencyTagComponent>())
            SetupAnimatorState();
    }

    public void InitAfterView() => SetupAnimatorState();

    public void SetTrigger(int id) => Animator!.SetTrigger(id);

    /// <summary>Restarts the animator without parameters.</summary>
    public void ResetAnimator()
    {
        Animator!.Enabled = true;
        Animator.Rebind();
    }

    /// <summary>Keeps the parameters, but lets go of the animator, which leaves with the view.</summary>
    public void Reset()
    {
        Animator = null;
        Activated = false;
        State.SetAnimator(null);
    }

    public void Dispose() => Reset();

    private void SetupAnimatorState()
    {
        Animator = Owner.TryGetComponent(out ViewReadyTagComponent? view)
            ? view.View.GetInActiveTree<Animator>()
            : Actor!.SceneObject.GetInTree<Animator>();
        if (Animator is null)
        {
            ZeltDebug.LogError($"we have problems with animator on {Actor}  with container = {Owner.ContainerID}");
            return;
        }

        State.SetAnimator(Animator);
        Activated = true;
        ResetAnimator();
    }
}
