using SceneEngine;
using Tweens;

namespace Components;

// Steps of a comic that move one object. Each puts the object to its start at once, even if the movement is delayed.

public abstract class TweenAnimationSequence<T> : FrameAnimationSequence where T : TweenParams, new()
{
    private Tween? tween;

    protected abstract T Params { get; }

    public override void Play()
    {
        ForceStop();
        tween = MakeTween(Params).Eased(Params.Ease).Delayed(Params.Delay).OnComplete(Next);
    }

    public override void ForceStop() => tween?.Kill();

    protected override void OnDestroy() => ForceStop();

    protected abstract Tween MakeTween(T movement);
}

public sealed class FadeAnimationSequence : TweenAnimationSequence<FadeParams>
{
    [Stored] private Image target = null!;

    [Stored] private FadeParams fadeParams = new();

    /// <summary>An endless loop keeps the comic from ending.</summary>
    [Stored] private TweenLoopParams loopParams = new();

    protected override FadeParams Params => fadeParams;

    protected override Tween MakeTween(FadeParams fade) =>
        target.TweenAlpha(fade.TargetFade, fade.Duration, fade.StartFade).Looped(loopParams.Loops, loopParams.Type);
}

public sealed class MoveAnimationSequence : TweenAnimationSequence<AnchorMoveParams>
{
    [Stored] private CanvasRect target = null!;
    [Stored] private AnchorMoveParams moveParams = new();

    protected override AnchorMoveParams Params => moveParams;

    protected override Tween MakeTween(AnchorMoveParams move) =>
        target.TweenAnchoredPosition(move.TargetPosition, move.Duration, move.StartPosition);
}

public sealed class RotationAnimationSequence : TweenAnimationSequence<RotationParams>
{
    [Stored] private CanvasRect target = null!;
    [Stored] private RotationParams rotationParams = new();

    protected override RotationParams Params => rotationParams;

    protected override Tween MakeTween(RotationParams turn) =>
        target.Host.TweenRotation(turn.Target, turn.Duration, turn.Start, turn.Mode);
}

public sealed class ZoomAnimationSequence : TweenAnimationSequence<ScaleParams>
{
    [Stored] private SceneObject target = null!;
    [Stored] private ScaleParams scaleParams = new();

    protected override ScaleParams Params => scaleParams;

    protected override Tween MakeTween(ScaleParams zoom) => target.TweenScale(zoom.Target, zoom.Duration, zoom.StartScale);
}
