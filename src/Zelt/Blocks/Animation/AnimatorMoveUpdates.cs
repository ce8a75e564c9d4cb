using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("OnAnimatorMoveUpdate", "Animation", "A system that is updated in every frame in which the view's animator runs")]
public interface IUpdateOnAnimatorMove
{
    void UpdateOnAnimatorMove();
}

[Documentation("OnAnimatorMoveUpdate", "Animation", "Movement",
    "Updates the systems in every frame in which the animator on this script's object runs")]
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
    "The script that updates the entity's systems in every frame in which the view's animator runs")]
public sealed class InjectMoveAnimatorUpdateContextComponent : BaseComponent
{
    /// <summary>Null until the first view, and when no system needs it.</summary>
    [NonSerialized] public OnAnimatorMoveUpdateProviderMonoComponent? OnAnimatorMoveUpdateProviderMonoComponent;
}
