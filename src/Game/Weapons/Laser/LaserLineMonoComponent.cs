using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("FX", "Weapon", "Gives systems the line that a beam draws")]
public sealed class LaserLineProviderComponent : BaseProviderComponent<LaserLineMonoComponent>;

/// <summary>A beam and the sparks where it ends.</summary>
public sealed class LaserLineMonoComponent : Script
{
    [Stored] private LineRenderer lineRenderer = null!;
    [Stored] private ParticleSystem hitEffect = null!;

    /// <summary>Lies over the beam's end, which is cut off straight.</summary>
    [Stored] private ParticleSystem heat = null!;

    /// <summary>Stays behind where the beam was, so it shows the way of one that sweeps the road.</summary>
    [Stored] private ParticleSystem fire = null!;

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    /// <summary>Better guns have thicker beams and larger sparks.</summary>
    public float Strength { get; set; } = 1;

    public void SetLinePositions(Vector3 start, Vector3 end)
    {
        lineRenderer.From = start;
        lineRenderer.To = end;
        hitEffect.Host.Position = end;
    }

    /// <param name="visualStileId">How large the sparks are; they keep their size in a style that the view doesn't know.</param>
    public void ShowLine(bool enable, int visualStileId)
    {
        lineRenderer.Enabled = enable;
        if (!enable)
        {
            hitEffect.Stop();
            heat.Stop();
            fire.Stop();
            return;
        }

        if (VisualStyleToScale.TryFind(visualStyleToParticles, visualStileId, out var scale))
            hitEffect.Host.LocalScale = scale * Strength;
        hitEffect.Play();
        heat.Play();
        fire.Play();
    }

    public void SetLineThickness(float thickness) => lineRenderer.StartWidth = lineRenderer.EndWidth = thickness * Strength;
}
