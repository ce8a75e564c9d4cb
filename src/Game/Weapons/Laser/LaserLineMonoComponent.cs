using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("FX", "Weapon",
    "Gives systems the line that a beam draws; no system reads it, LaserLineMonoComponentProviderComponent does the work")]
public sealed class LaserLineProviderComponent : BaseProviderComponent<LaserLineMonoComponent>;

/// <summary>A beam with a glare at its end.</summary>
public sealed class LaserLineMonoComponent : Script
{
    [Stored] private LineRenderer lineRenderer = null!;
    [Stored] private ParticleSystem hitEffect = null!;
    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    public void SetLinePositions(Vector3 start, Vector3 end)
    {
        lineRenderer.From = start;
        hitEffect.Host.Position = lineRenderer.To = end;
    }

    /// <param name="visualStileId">Decides how large the glare is. With an unknown style it keeps its size.</param>
    public void ShowLine(bool enable, int visualStileId)
    {
        lineRenderer.Enabled = enable;
        if (enable && VisualStyleToScale.TryFind(visualStyleToParticles, visualStileId, out var scale))
            hitEffect.Host.LocalScale = scale;
        if (enable)
            hitEffect.Play();
        else
            hitEffect.Stop();
    }

    public void SetLineThickness(float thickness) => lineRenderer.StartWidth = lineRenderer.EndWidth = thickness;
}
