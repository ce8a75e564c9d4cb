using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Animation", "State",
    "The animator of the entity's view, and the parameters that were last set. A new view's animator starts without them.")]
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

    /// <summary>Enables the animator, removes all its parameters and ends its current clip.</summary>
    public void ResetAnimator()
    {
        Animator!.Enabled = true;
        Animator.Rebind();
    }

    /// <summary>Forgets the animator, which disappears with the view. <see cref="State"/> keeps the parameters.</summary>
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
