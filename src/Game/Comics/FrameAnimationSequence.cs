using SceneEngine;

namespace Components;

/// <summary>One step of a comic. When its own animation is over, it plays the next step.</summary>
public abstract class FrameAnimationSequence : Script
{
    [Stored] private FrameAnimationSequence? next = null;

    /// <summary>Raised when this step and all that follow it are over.</summary>
    public event Action? Completed;

    /// <summary>Raised when the step's own animation is over.</summary>
    public event Action? FinishedAnimation;

    public abstract void Play();

    /// <summary>Stops the animation where it is; no further step follows.</summary>
    public abstract void ForceStop();

    protected override void OnEnable()
    {
        if (next is not null)
            next.Completed += Complete;
    }

    protected override void OnDisable()
    {
        if (next is not null)
            next.Completed -= Complete;
    }

    protected void Next()
    {
        if (next is not null)
            next.Play();
        else
            Complete();
        FinishedAnimation?.Invoke();
    }

    private void Complete() => Completed?.Invoke();
}
