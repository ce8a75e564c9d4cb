using SceneEngine;

namespace Components;

/// <summary>One step of a comic. When its own animation is over it plays the next one.</summary>
public abstract class FrameAnimationSequence : Script
{
    [Stored] private FrameAnimationSequence? next = null;

    /// <summary>This step is over, and so are all that follow it.</summary>
    public event Action? Completed;

    /// <summary>The step's own animation is over.</summary>
    public event Action? FinishedAnimation;

    public abstract void Play();

    /// <summary>Leaves everything as it is at this moment; nothing follows.</summary>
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
