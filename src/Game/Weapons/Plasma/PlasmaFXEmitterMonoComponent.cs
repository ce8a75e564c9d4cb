using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class PlasmaFXEmitterMonoComponent : Script, IPlayFX, IHaveVisualStyle
{
    /// <summary>Seconds that a flame takes which is put out.</summary>
    public const float TimeToDie = 0.12f;

    /// <summary>Seconds that those of an ultimate attack take.</summary>
    public const float TimeOfLastWave = 0.26f;

    [Stored] private AnimationEventIdentifier? animationEventIdentifier = null;
    [Stored] private ParticleSystem[] particlesFX = [];

    /// <summary>The flame itself, without the glow at the muzzle.</summary>
    [Stored] private ParticleSystem[] flame = [];

    /// <summary>Comes in place of the flame in an ultimate attack.</summary>
    [Stored] private Torrent torrent = null!;

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    /// <summary>Units by which the flame wraps whom it burns, and its length at least and when nobody shortens it.</summary>
    private const float Wrap = 0.5f, Shortest = 1, Longest = 4.4f;

    private float[] lives = [];

    /// <summary>0 when no event is set.</summary>
    public int Id => animationEventIdentifier?.Id ?? 0;

    protected override void Awake()
    {
        lives = Array.ConvertAll(flame, static particles => particles.Life);
    }

    public void Play(bool enable)
    {
        foreach (var particles in particlesFX)
        {
            if (enable && !(torrent.Flows && flame.Contains(particles)))
                particles.Play();
            else
                particles.Stop();
        }
    }

    /// <summary>Lets the flame fly to this place and on.</summary>
    public void AimAt(Vector3 place)
    {
        torrent.AimAt(place.AsVector2());
        foreach (var particles in particlesFX)
            particles.Target = place.AsVector2();
    }

    /// <summary>Lets the flame end around whoever burns here.</summary>
    public void BurnUpTo(Vector3 place)
    {
        AimAt(place);
        var length = Math.Clamp(Vector3.Distance(Host.ShownPosition, place) + Wrap, Shortest, Longest);
        for (var i = 0; i < flame.Length; i++)
            flame[i].Life = lives[i] * LifeFor(length, flame[i]) / LifeFor(Longest, flame[i]);
    }

    /// <summary>Lets the flame die before the weapon swings away from it.</summary>
    /// <param name="within">In seconds.</param>
    /// <param name="ebbs">Whether it hangs on the muzzle until then, which has to stay where it is.</param>
    public void PutOut(float within, bool ebbs)
    {
        foreach (var particles in particlesFX)
            particles.Stop(within, ebbs);
    }

    /// <summary>With an unknown style the particles have their own size.</summary>
    public void SetVisualStyle(int visualStyleId)
    {
        VisualStyleToScale.TryFind(visualStyleToParticles, visualStyleId, out var scale);
        if (visualStyleId == VisualStyleIdentifierMap.UltimateAttack)
            torrent.Begin();
        else
            torrent.End();

        foreach (var particles in particlesFX)
            particles.Host.LocalScale = scale;
        for (var i = 0; i < flame.Length; i++)
            flame[i].Life = lives[i];
    }

    /// <summary>Seconds in which particles that the air slows down fly so far.</summary>
    private static float LifeFor(float length, ParticleSystem particles) =>
        -MathF.Log(1 - length * particles.Drag / particles.Speed) / particles.Drag;
}
