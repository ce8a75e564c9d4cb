using SceneEngine;

namespace Components;

/// <summary>Switches an object on, such as one that plays a sound or moves by itself.</summary>
public sealed class ShowAnimationSequence : FrameAnimationSequence
{
    [Stored] private SceneObject target = null!;

    /// <summary>Seconds before the object is switched on.</summary>
    [Stored] private float delay = 0;

    private TweenSequence? tween;

    public override void Play()
    {
        ForceStop();
        tween = new TweenSequence(Host).Wait(delay).Call(() => target.Active = true);
        tween.OnComplete(Next);
    }

    public override void ForceStop() => tween?.Kill();
}
