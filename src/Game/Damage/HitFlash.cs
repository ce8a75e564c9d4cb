using SceneEngine;
using Tweens;
using ZeltFramework.Core;

namespace Components;

/// <summary>Lets its object's picture light up for a moment.</summary>
public abstract class HitFlash : HitAnswer
{
    /// <summary>Seconds after a hit until the next one shows in full light.</summary>
    private const float Rest = 1;

    /// <summary>The part of the light that is left for whoever is hit all the time.</summary>
    private const float Least = 0.3f;

    [Stored] private FadeParamsBluePrint fadeParamsBluePrint = null!;

    /// <summary>Less than 1 for large pictures: at full strength everybody would see nothing but a wall of light.</summary>
    [Stored] private float strength = 1;

    private Renderer picture = null!;
    private double last = double.MinValue;
    private float time = float.MaxValue;
    private float light;

    protected override void Answer()
    {
        light = strength * (float)Math.Clamp((Engine.Clock.Now - last) / Rest, Least, 1);
        last = Engine.Clock.Now;
        time = 0;
        picture.Flash = fadeParamsBluePrint.Data.StartFade * light;
    }

    protected override void Awake() => picture = Host.Get<Renderer>()!;

    protected override void Update()
    {
        var fade = fadeParamsBluePrint.Data;
        if (time >= fade.Duration)
            return;

        time += Engine.Clock.Delta;
        // Most of it goes at once, so that a figure under fire keeps its colours.
        picture.Flash = light * float.Lerp(fade.StartFade, fade.TargetFade, Ease.OutCubic.At(time / fade.Duration));
    }
}

[Documentation("FX", "Visual", "Makes the picture of a hurt entity flash")]
public sealed class DamagedFXMonoComponent : HitFlash;

public sealed class DamagedFXForSkeltaMonoComponent : HitFlash;
