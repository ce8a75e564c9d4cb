using SceneEngine;

namespace Components;

/// <summary>Lets the picture of its object fade, so that what is shown before it can be read.</summary>
public sealed class VictoryFade : VictoryAnswer
{
    /// <summary>Seconds until it begins to fade.</summary>
    [Stored] private float delay = 0;

    /// <summary>In seconds.</summary>
    [Stored] private float duration = 0.6f;

    /// <summary>The picture's own; null while it is seen like that.</summary>
    private float? alpha;

    private float time;

    public override void Play()
    {
        alpha ??= Host.Get<Renderer>()!.Alpha;
        time = -delay;
        Enabled = true;
    }

    protected override void Awake() => Enabled = false;

    protected override void Update()
    {
        time += Engine.Clock.Delta;
        Host.Get<Renderer>()!.Alpha = alpha!.Value * (1 - Ease.InOutQuad.At(Math.Clamp(time / duration, 0, 1)));
    }

    protected override void OnDisable()
    {
        if (alpha is { } own)
            Host.Get<Renderer>()!.Alpha = own;
        alpha = null;
        Enabled = false;
    }
}
