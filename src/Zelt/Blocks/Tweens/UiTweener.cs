using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>
/// Runs in real time because windows are also open while the game is paused. A new movement of the
/// same kind replaces this tweener's old one on the same widget.
/// </remarks>
[Documentation("Animation", "Moves widgets from one state to another, all at once and in real time")]
public sealed class UiTweener : Script
{
    [Stored] private ActionIdentifier? actionIdentifier = null;
    [Stored] private bool playOnAwake = false;
    [Stored] private List<UiAnimTweenObj> animTweenObjs = [];

    /// <summary>The movements of this tweener that are running.</summary>
    private readonly Dictionary<Tween, TweenAnimType> tweensMap = [];

    public enum TweenAnimType
    {
        Rotate = 0,
        Scale = 1,
        MoveToAnchoredPosition = 2,
        Color = 3,
        FillAmount = 4,
        CanvasGroup = 5,
    }

    /// <summary>0 when there is no identifier.</summary>
    public int ID => actionIdentifier?.Id ?? 0;

    public bool IsPlaying { get; private set; }

    /// <param name="onComplete">Called when the longest movement is over. For an endless one, a single round counts.</param>
    public void Play(Action? onComplete = null)
    {
        foreach (var entry in animTweenObjs)
            Apply(entry);

        if (onComplete is not null)
        {
            var length = animTweenObjs.Count == 0 ? 0 : animTweenObjs.Max(entry => entry.Time + entry.Delay);
            new TweenSequence(Host).Wait(length).Call(onComplete).InRealTime();
        }

        IsPlaying = true;
    }

    /// <summary>Stops all movements where they are.</summary>
    public void Stop()
    {
        foreach (var entry in animTweenObjs)
            Kill(entry.Rect, null);

        IsPlaying = false;
    }

    public void Restart()
    {
        Stop();
        Play();
    }

    /// <summary>In seconds, without delays.</summary>
    public float GetLongestTime() => animTweenObjs.Count == 0 ? 0 : animTweenObjs.Max(entry => entry.Time);

    public bool HaveAnyLoopTween() => animTweenObjs.Exists(entry => entry.NeedLoop);

    protected override void OnEnable()
    {
        if (playOnAwake)
            Play();
    }

    protected override void OnDestroy() => Stop();

    private void Apply(UiAnimTweenObj entry)
    {
        Kill(entry.Rect, entry.TweenAnimType);
        if (entry.MakeTween() is not { } tween)
            return;

        tween.Eased(entry.AnimCurveType).Looped(entry.NeedLoop ? -1 : 1, entry.LoopTweenType).Delayed(entry.Delay).InRealTime();
        tween.OnComplete(() =>
        {
            entry.Finish();
            tweensMap.Remove(tween);
            IsPlaying = tweensMap.Keys.Any(left => left.IsPlaying);
        });
        tweensMap.Add(tween, entry.TweenAnimType);
    }

    private void Kill(CanvasRect rect, TweenAnimType? type)
    {
        foreach (var (tween, tweenType) in tweensMap)
        {
            if (tween.Target != rect.Host || (type is not null && type != tweenType))
                continue;

            tween.Kill();
            tweensMap.Remove(tween);
        }
    }
}
