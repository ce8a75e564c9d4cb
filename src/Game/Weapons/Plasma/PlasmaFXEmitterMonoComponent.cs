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

    /// <summary>Further particles for an ultimate attack.</summary>
    [Stored] private ParticleSystem[] ultimateFX = [];

    /// <summary>The flame itself, without the glow at the muzzle.</summary>
    [Stored] private ParticleSystem[] flame = [];

    /// <summary>The layer of the flame in an ultimate attack, behind the enemies: it is so large that it would hide them.</summary>
    [Stored, SortingLayer] private int ragesOn = 0;

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    private int calmLayer;

    /// <summary>0 when no event is set.</summary>
    public int Id => animationEventIdentifier?.Id ?? 0;

    protected override void Awake() => calmLayer = flame[0].SortingLayer;

    public void Play(bool enable)
    {
        foreach (var particles in particlesFX)
        {
            if (enable)
                particles.Play();
            else
                particles.Stop();
        }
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
        foreach (var particles in ultimateFX)
        {
            if (visualStyleId == VisualStyleIdentifierMap.UltimateAttack)
                particles.Play();
            else if (particles.Ebb > 0)
                particles.Stop(TimeOfLastWave, ebbs: true);
            else
                particles.Stop(); // embers burn on
        }

        foreach (var particles in particlesFX)
            particles.Host.LocalScale = scale;
        foreach (var particles in flame)
            particles.SortingLayer = visualStyleId == VisualStyleIdentifierMap.UltimateAttack ? ragesOn : calmLayer;
    }
}
