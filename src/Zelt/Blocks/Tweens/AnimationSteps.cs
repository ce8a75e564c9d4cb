using System.Numerics;
using SceneEngine;

namespace Components;

// Steps that change a value gradually. A start value is set as soon as the whole scenario begins; without one
// the step starts from the current value. A step is skipped when the view has nothing that it could change.

/// <summary>A movement or a pause.</summary>
public abstract class AnimationStep : ScenarioStep, IChecked
{
    protected abstract float Seconds { get; }

    string? IChecked.Mistake => Seconds >= 0 ? null : $"a step cannot take {Seconds} seconds";
}

public sealed class IntervalStep : AnimationStep
{
    /// <summary>In seconds.</summary>
    public float Interval;

    protected override float Seconds => Interval;

    public override Tween GetTween(TweenSequencer sequencer) => new TweenSequence(sequencer.Host).Wait(Interval);
}

public abstract class TweenStep : AnimationStep
{
    /// <summary>In seconds.</summary>
    public float Duration;

    public Ease Ease = Ease.OutQuad;

    protected override float Seconds => Duration;

    public override Tween? GetTween(TweenSequencer sequencer) => Tween(sequencer.Host)?.Eased(Ease);

    protected abstract Tween? Tween(SceneObject view);
}

public sealed class ScaleStep : TweenStep
{
    public float? StartScale;
    public float Target = 1;

    protected override Tween Tween(SceneObject view) => view.TweenScale(Target, Duration, StartScale);
}

/// <summary>Angles in degrees about x, y and z.</summary>
public sealed class RotationStep : TweenStep
{
    public Vector3? Start;
    public Vector3 Target;

    protected override Tween Tween(SceneObject view) => view.TweenRotation(Target, Duration, Start);
}

/// <summary>A place relative to the view's parent or, on a canvas, to the view's anchor.</summary>
public sealed class MoveStep : TweenStep
{
    public Vector2? Start;
    public Vector2 Target;

    protected override Tween Tween(SceneObject view) => view.Get<CanvasRect>() is { } rect
        ? rect.TweenAnchoredPosition(Target, Duration, Start)
        : view.TweenLocalPosition(At(Target), Duration, Start is { } start ? At(start) : null);

    private static Vector3 At(Vector2 place) => new(place, 0);
}

public sealed class ColourStep : TweenStep
{
    public Colour? Start;
    public Colour Target = Colour.White;

    protected override Tween? Tween(SceneObject view) =>
        view.Get<Graphic>()?.TweenColour(Target, Duration, Start) ?? view.Get<Renderer>()?.TweenColour(Target, Duration, Start);
}

/// <summary>How much of a picture on a canvas is shown, from 0 to 1.</summary>
public sealed class FillStep : TweenStep
{
    public float? Start;
    public float Target = 1;

    protected override Tween? Tween(SceneObject view) => view.Get<Image>()?.TweenFill(Target, Duration, Start);
}

/// <summary>The opacity of a group on a canvas, from 0 to 1.</summary>
public sealed class FadeStep : TweenStep
{
    public float? Start;
    public float Target = 1;

    protected override Tween? Tween(SceneObject view) => view.Get<CanvasGroup>()?.TweenAlpha(Target, Duration, Start);
}
