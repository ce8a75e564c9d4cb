using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("OnAnimatorMoveUpdate", "Animation", "A system that is updated whenever the animator moves its object")]
public interface IUpdateOnAnimatorMove
{
    void UpdateOnAnimatorMove();
}

[Documentation("OnAnimatorMoveUpdate", "Animation", "Movement",
    "Updates the systems whenever the animator on this script's object moves the object")]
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

[Documentation("OnAnimatorMoveUpdate", "Animation",
    "The script that updates the entity's systems whenever the animator moves the entity's view")]
public sealed class InjectMoveAnimatorUpdateContextComponent : BaseComponent
{
    /// <summary>Null until there is a view, and when no system needs it.</summary>
    [NonSerialized] public OnAnimatorMoveUpdateProviderMonoComponent? OnAnimatorMoveUpdateProviderMonoComponent;
}
