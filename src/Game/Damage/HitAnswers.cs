using System.Numerics;
using SceneEngine;
using Tweens;
using ZeltFramework.Core;

namespace Components;

/// <summary>Lets a view show that it was hurt.</summary>
public interface IDamageFX
{
    /// <param name="glow">What whoever is hurt glows in; white when the weapon leaves no heat.</param>
    void PlayAnimation(Colour glow);
}

/// <summary>On whoever deals damage: the colour in which its victims glow for a moment.</summary>
public sealed class HitColourComponent : BaseComponent
{
    public Colour Colour;
}

public abstract class HitAnswer : Script, IDamageFX
{
    /// <summary>Seconds for which further hits get none: whoever is hit all the time must still be recognised.</summary>
    [Stored] private float pause = 0;

    private double next;

    public void PlayAnimation(Colour glow)
    {
        if (Engine.Clock.Now < next)
            return;

        next = Engine.Clock.Now + pause;
        Answer();
    }

    protected abstract void Answer();
}

/// <summary>Its object's picture turns white for a moment.</summary>
public abstract class HitFlash : HitAnswer
{
    [Stored] private FadeParamsBluePrint fadeParamsBluePrint = null!;

    /// <summary>Less than 1 for what is large: a white wall is all that anybody would see.</summary>
    [Stored] private float strength = 1;

    private Renderer picture = null!;
    private float lerpSpeed;
    private float time;
    private bool isActive;

    protected override void Answer()
    {
        isActive = true;
        time = 0;
        picture.Flash = fadeParamsBluePrint.Data.StartFade * strength;
    }

    protected override void Awake()
    {
        picture = Host.Get<Renderer>()!;
        var fade = fadeParamsBluePrint.Data;
        lerpSpeed = (fade.TargetFade - fade.StartFade) / fade.Duration;
    }

    protected override void Update()
    {
        if (!isActive)
            return;

        var fade = fadeParamsBluePrint.Data;
        time += Engine.Clock.Delta;
        isActive = time < fade.Duration;
        picture.Flash = strength * (isActive ? fade.StartFade + time * lerpSpeed : fade.TargetFade);
    }
}

[Documentation("FX", "Visual", "Lets whoever is hurt flash")]
public sealed class DamagedFXMonoComponent : HitFlash;

public sealed class DamagedFXForSkeltaMonoComponent : HitFlash;

/// <summary>What burns its object's picture leaves it glowing, so that everybody sees whom it reaches.</summary>
public sealed class HitGlow : Script, IDamageFX
{
    /// <summary>Seconds until it has cooled down.</summary>
    [Stored] private float duration = 0.4f;

    private static readonly Colour Ash = new(0x5A, 0x4C, 0x5C);

    private Renderer? figure;
    private Colour hot, cold = Colour.White;
    private float time = float.MaxValue;

    public void PlayAnimation(Colour glow)
    {
        if (glow == Colour.White)
            return;

        figure ??= Host.Get<Renderer>()!;
        figure.Colour = hot = glow;
        time = 0;
    }

    /// <summary>He has died of it, and stays dark.</summary>
    public void Char(Colour glow)
    {
        cold = Colour.Between(Ash, glow, 0.3f);
        PlayAnimation(glow);
    }

    protected override void Update()
    {
        if (time >= duration)
            return;

        time += Engine.Clock.Delta;
        figure!.Colour = Colour.Between(hot, cold, Math.Min(time / duration, 1));
    }
}

/// <summary>A figure stops for an instant, is pressed flat, and springs back.</summary>
/// <remarks>Whoever strikes at an event of his animation strikes later for it: a pause between two answers would change battles.</remarks>
public sealed class HitSquash : HitAnswer
{
    [Stored] private Vector2 scale = new(1.12f, 0.88f);

    /// <summary>Seconds until it has its shape back.</summary>
    [Stored] private float duration = 0.12f;

    /// <summary>Seconds for which its animation stands still.</summary>
    [Stored] private float stop = 0.05f;

    private SkeletonRenderer? figure;
    private Vector3 ownScale;
    private float ownSpeed;
    private float time = float.MaxValue;

    protected override void Answer()
    {
        figure ??= Host.Get<SkeletonRenderer>()!;
        if (time >= duration)
            (ownScale, ownSpeed) = (Host.LocalScale, figure.Speed);
        time = 0;
        Apply();
    }

    protected override void Update()
    {
        if (time >= duration)
            return;

        time += Engine.Clock.Delta;
        Apply();
    }

    private void Apply()
    {
        figure!.Speed = time < stop ? 0 : ownSpeed;
        Host.LocalScale = ownScale * new Vector3(Vector2.Lerp(scale, Vector2.One, Ease.OutBack.At(time / duration)), 1);
    }
}

/// <summary>Lets the particles of its object fly, and its sound be heard.</summary>
public sealed class HitBurst : HitAnswer
{
    protected override void Answer()
    {
        Host.Get<ParticleSystem>()?.Play();
        Host.Get<AudioSource>()?.Play();
    }
}
