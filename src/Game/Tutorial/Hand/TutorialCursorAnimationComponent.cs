using SceneEngine;
using Tweens;
using ZeltFramework.Engine;

namespace Components;

/// <summary>A hand that presses again and again: it grows and shrinks about its finger tip.</summary>
public sealed class TutorialCursorAnimationComponent : Script, ITutorialAnimation
{
    [Stored] private TutorialIdentifier identifier = null!;
    [Stored] private SceneObject cursorTransform = null!;
    [Stored] private ScaleParams scaleParams = new();
    [Stored] private TweenLoopParams loopParams = new();

    /// <summary>Seconds between two presses.</summary>
    [Stored] private float delayBetweenLoops = 0;

    private Tween? sequence;

    public int ID => identifier.Id;

    public void Play()
    {
        cursorTransform.Active = true;
        sequence?.Kill();
        var press = cursorTransform.TweenScale(scaleParams.Target, scaleParams.Duration, scaleParams.StartScale)
            .Eased(scaleParams.Ease).Delayed(scaleParams.Delay);
        sequence = new TweenSequence(cursorTransform).Append(press).Wait(delayBetweenLoops).Looped(loopParams.Loops, loopParams.Type);
    }

    public void Stop()
    {
        cursorTransform.Active = false;
        sequence?.Kill();
    }

    protected override void OnDestroy() => sequence?.Kill();
}
