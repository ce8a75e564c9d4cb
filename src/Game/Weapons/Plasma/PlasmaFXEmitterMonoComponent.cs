using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public sealed class PlasmaFXEmitterMonoComponent : Script, IPlayFX, IHaveVisualStyle
{
    [Stored] private AnimationEventIdentifier? animationEventIdentifier = null;
    [Stored] private ParticleSystem[] particlesFX = [];

    /// <summary>Further particles for an ultimate attack.</summary>
    [Stored] private ParticleSystem[] ultimateFX = [];

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    /// <summary>0 when no event is set.</summary>
    public int Id => animationEventIdentifier?.Id ?? 0;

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

    /// <summary>With an unknown style the particles have their own size.</summary>
    public void SetVisualStyle(int visualStyleId)
    {
        VisualStyleToScale.TryFind(visualStyleToParticles, visualStyleId, out var scale);
        foreach (var particles in particlesFX)
            particles.Host.LocalScale = scale;
        foreach (var particles in ultimateFX)
        {
            if (visualStyleId == VisualStyleIdentifierMap.UltimateAttack)
                particles.Play();
            else
                particles.Stop();
        }
    }
}
