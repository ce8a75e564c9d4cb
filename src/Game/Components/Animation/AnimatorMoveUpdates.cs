using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A system that works in the moment in which the animator moves its object.</summary>
public interface IUpdateOnAnimatorMove
{
    void UpdateOnAnimatorMove();
}

/// <summary>Passes that moment on from the animator beside this script.</summary>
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

public sealed class InjectMoveAnimatorUpdateContextComponent : BaseComponent
{
    [NonSerialized] public OnAnimatorMoveUpdateProviderMonoComponent OnAnimatorMoveUpdateProviderMonoComponent = null!;
}
