using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>One movement of one widget.</summary>
public sealed class UiAnimTweenObj
{
    [Stored] private UiTweener.TweenAnimType tweenAnimType = UiTweener.TweenAnimType.Rotate;
    [Stored] private CanvasRect rect = null!;
    [Stored] private Vector3 startValue = default;
    [Stored] private Vector3 endValue = default;
    [Stored] private Colour startColor = Colour.White;
    [Stored] private Colour endColor = Colour.White;
    [Stored] private float startAlpha = 0;
    [Stored] private float endAlpha = 1;
    [Stored] private bool changeInteractable = false;
    [Stored] private float time = 0;
    [Stored] private float delay = 0;
    [Stored] private bool needLoop = false;
    [Stored] private LoopType loopType = LoopType.Restart;
    [Stored] private Curve animCurveType = new([new(0, 0), new(1, 1)]);

    public UiTweener.TweenAnimType TweenAnimType => tweenAnimType;

    public CanvasRect Rect => rect;

    /// <summary>Degrees, a scale or an anchored position, depending on the type.</summary>
    public Vector3 StartValue => startValue;

    public Vector3 EndValue => endValue;

    public Colour StartColor => startColor;

    public Colour EndColor => endColor;

    /// <summary>How much of a picture is filled, or the opacity of a group.</summary>
    public float StartAlpha => startAlpha;

    public float EndAlpha => endAlpha;

    /// <summary>Whether a fading group ignores presses until it is fully visible.</summary>
    public bool ChangeInteractable => changeInteractable;

    /// <summary>In seconds.</summary>
    public float Time => time;

    public float Delay => delay;

    /// <summary>Whether the movement repeats for ever.</summary>
    public bool NeedLoop => needLoop;

    public LoopType LoopTweenType => loopType;

    public Curve AnimCurveType => animCurveType;

    /// <summary>
    /// Sets the widget to the start value and creates the tween. Null when the widget has nothing that this movement could change.
    /// </summary>
    internal Tween? MakeTween()
    {
        switch (tweenAnimType)
        {
            case UiTweener.TweenAnimType.Rotate:
                return rect.Host.TweenRotation(endValue, time, startValue);
            case UiTweener.TweenAnimType.Scale:
                return rect.Host.TweenScale(endValue, time, startValue);
            case UiTweener.TweenAnimType.MoveToAnchoredPosition:
                return rect.TweenAnchoredPosition(new(endValue.X, endValue.Y), time, new(startValue.X, startValue.Y));
            case UiTweener.TweenAnimType.Color:
                return rect.Host.Get<Graphic>()?.TweenColour(endColor, time, startColor);
            case UiTweener.TweenAnimType.FillAmount:
                return rect.Host.Get<Image>()?.TweenFill(endAlpha, time, startAlpha);
            case UiTweener.TweenAnimType.CanvasGroup:
                var group = rect.Host.Get<CanvasGroup>();
                if (changeInteractable && (startAlpha < 1 || endAlpha < 1))
                    SetInteractable(group, false);
                return group?.TweenAlpha(endAlpha, time, startAlpha);
            default:
                throw new ArgumentOutOfRangeException(nameof(TweenAnimType), tweenAnimType, "no such movement");
        }
    }

    /// <summary>Called when the movement is over.</summary>
    internal void Finish()
    {
        if (tweenAnimType == UiTweener.TweenAnimType.CanvasGroup && changeInteractable && MathF.Abs(endAlpha - 1) < 0.1f)
            SetInteractable(rect.Host.Get<CanvasGroup>(), true);
    }

    private static void SetInteractable(CanvasGroup? group, bool isInteractable)
    {
        if (group is not null)
            group.Interactable = group.BlocksPointer = isInteractable;
    }
}
