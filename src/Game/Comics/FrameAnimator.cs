using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Plays a comic from its first step, and tells when the last one is over.</summary>
public sealed class FrameAnimator : Script
{
    [Stored] private FrameAnimationSequence startFrame = null!;

    private float time;
    private bool isPlaying;

    public event Action? Completed;

    public void Play()
    {
        startFrame.Play();
        (time, isPlaying) = (0, true);
    }

    /// <summary>Stops the first step only. To stop a whole comic, close its window.</summary>
    public void ForceStop()
    {
        ZeltDebug.Log($"FrameAnimator ForceStop, time: {time}");
        isPlaying = false;
        startFrame.ForceStop();
    }

    protected override void Awake() => startFrame.Completed += Complete;

    protected override void Update()
    {
        if (isPlaying)
            time += Engine.Clock.Delta;
    }

    /// <summary>Unsubscribes, since the steps may outlive this script while the window fades out.</summary>
    protected override void OnDestroy() => startFrame.Completed -= Complete;

    private void Complete()
    {
        isPlaying = false;
        ZeltDebug.Log($"FrameAnimator completed, time: {time}");
        Completed?.Invoke();
    }
}
