using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("FX", "Weapon", "Gives systems the line that a beam draws")]
public sealed class LaserLineProviderComponent : BaseProviderComponent<LaserLineMonoComponent>;

/// <summary>A beam, the glow where it begins, and the sparks where it ends.</summary>
public sealed class LaserLineMonoComponent : Script
{
    [Stored] private LineRenderer lineRenderer = null!;
    [Stored] private ParticleSystem glow = null!;
    [Stored] private ParticleSystem hitEffect = null!;

    /// <summary>What burns where it ends.</summary>
    [Stored] private ParticleSystem[] fires = [];

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    /// <summary>Better guns have thicker beams and larger sparks.</summary>
    public float Strength { get; set; } = 1;

    public void SetLinePositions(Vector3 start, Vector3 end)
    {
        glow.Host.Position = lineRenderer.From = start;
        hitEffect.Host.Position = lineRenderer.To = end;
    }

    /// <param name="visualStileId">How large the effects are; they keep their size in a style that the view doesn't know.</param>
    public void ShowLine(bool enable, int visualStileId)
    {
        lineRenderer.Enabled = enable;
        if (enable && VisualStyleToScale.TryFind(visualStyleToParticles, visualStileId, out var scale))
            glow.Host.LocalScale = hitEffect.Host.LocalScale = scale * Strength;
        Play(glow, enable);
        Play(hitEffect, enable);
        foreach (var fire in fires)
            Play(fire, enable);
    }

    public void SetLineThickness(float thickness) => lineRenderer.StartWidth = lineRenderer.EndWidth = thickness * Strength;

    private static void Play(ParticleSystem effect, bool enable)
    {
        if (enable)
            effect.Play();
        else
            effect.Stop();
    }
}
