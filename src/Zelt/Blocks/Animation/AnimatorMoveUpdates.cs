using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("OnAnimatorMoveUpdate", "Animation", "A system that works in the moment in which the animator moves its object")]
public interface IUpdateOnAnimatorMove
{
    void UpdateOnAnimatorMove();
}

[Documentation("OnAnimatorMoveUpdate", "Animation", "Movement",
    "Tells systems of the moment in which the animator beside this script moves its object")]
public sealed class OnAnimatorMoveUpdateProviderMonoComponent : Script
{
    private Animator? animator;

    public IUpdateOnAnimatorMove[] OnAnimatorMoveUpdatables { get; set; } = [];

    protected override void OnEnable()
    {
        animator = Host.Get<Animator>();
        animator?.Moved += Tell;
    }

    protected override void OnDisable() => animator?.Moved -= Tell;

    private void Tell()
    {
        foreach (var updatable in OnAnimatorMoveUpdatables)
            updatable.UpdateOnAnimatorMove();
    }
}

[Documentation("OnAnimatorMoveUpdate", "Animation", "Gives systems the script that tells when the animator moves the entity")]
public sealed class InjectMoveAnimatorUpdateContextComponent : BaseComponent
{
    /// <summary>Null when no system needs it, and as long as there is no view.</summary>
    [NonSerialized] public OnAnimatorMoveUpdateProviderMonoComponent? OnAnimatorMoveUpdateProviderMonoComponent;
}
