using System.Numerics;
using SceneEngine;
using Tweens;
using ZeltFramework.Core;

namespace Components;

/// <summary>An effect that a view shows when its entity is hurt.</summary>
public interface IDamageFX
{
    /// <param name="glow">The colour in which the hurt entity glows. White means no glow.</param>
    void PlayAnimation(Colour glow);
}

/// <summary>On an entity that deals damage: the colour in which its victims glow for a moment.</summary>
public sealed class HitColourComponent : BaseComponent
{
    public Colour Colour;
}

public abstract class HitAnswer : Script, IDamageFX
{
    /// <summary>Seconds during which further hits show nothing: an entity under constant fire must still be recognised.</summary>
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

/// <summary>
/// Makes its object's picture glow after a hit by a weapon that burns, so that the player sees which enemies the weapon reaches.
/// </summary>
public sealed class HitGlow : Script, IDamageFX
{
    /// <summary>Seconds until the picture has cooled down.</summary>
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

    /// <summary>Sets the colour of the picture while nothing makes it glow.</summary>
    public void Stand(Colour light)
    {
        cold = light;
        if (time >= duration)
            (figure ??= Host.Get<Renderer>()!).Colour = light;
    }

    /// <summary>Makes the picture of an enemy that was killed by heat glow, and stay dark when it has cooled down.</summary>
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

/// <summary>Stops a figure for an instant, presses it flat, and lets it spring back.</summary>
/// <remarks>
/// The stop also delays enemies that attack at a moment of their animation. So another pause between two stops changes the balance.
/// </remarks>
public sealed class HitSquash : HitAnswer
{
    [Stored] private Vector2 scale = new(1.12f, 0.88f);

    /// <summary>Seconds until the figure has its shape back.</summary>
    [Stored] private float duration = 0.12f;

    /// <summary>Seconds for which the figure's animation stands still.</summary>
    [Stored] private float stop = 0.05f;

    private SkeletonRenderer? figure;
    private Vector3 ownScale;
    private float time = float.MaxValue;

    protected override void Answer()
    {
        figure ??= Host.Get<SkeletonRenderer>()!;
        if (time >= duration)
            ownScale = Host.LocalScale;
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
        figure!.Paused = time < stop;
        Host.LocalScale = ownScale * new Vector3(Vector2.Lerp(scale, Vector2.One, Ease.OutBack.At(time / duration)), 1);
    }
}

/// <summary>Lets a building shudder: its foot stays, its top is pushed away from the tower and swings back.</summary>
public sealed class HitSway : HitAnswer
{
    /// <summary>Degrees by which the building leans over at first.</summary>
    [Stored] private float angle = 2;

    /// <summary>Seconds until the building stands still.</summary>
    [Stored] private float duration = 0.35f;

    /// <summary>While this is shown the building no longer comes back upright.</summary>
    [Stored] private SceneObject broken = null!;

    /// <summary>Degrees by which a broken building leans towards the tower.</summary>
    [Stored] private float crooked = 5;

    private float time = float.MaxValue;

    /// <summary>How the building is seen leaning now. Whoever moves its picture besides has to keep this.</summary>
    public Matrix3x2 Lean { get; private set; } = Matrix3x2.Identity;

    protected override void Answer() => time = 0;

    protected override void Update()
    {
        if (time >= duration)
            return;

        time += Engine.Clock.Delta;
        var part = Math.Min(time / duration, 1);
        var lean = angle * (1 - part) * MathF.Cos(part * 1.5f * MathF.Tau) - (broken.Active ? crooked : 0);
        Host.Shift = Lean = Matrix3x2.CreateSkew(float.DegreesToRadians(lean), 0, Host.Position.AsVector2());
    }
}

/// <summary>Starts the particles of its object and plays its sound.</summary>
public sealed class HitBurst : HitAnswer
{
    protected override void Answer()
    {
        Host.Get<ParticleSystem>()?.Play();
        Host.Get<AudioSource>()?.Play();
    }
}
