using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("FX", "Weapon",
    "Gives systems the line that a beam draws; no system reads it, LaserLineMonoComponentProviderComponent does the work")]
public sealed class LaserLineProviderComponent : BaseProviderComponent<LaserLineMonoComponent>;

/// <summary>A beam with the glow at its start and the sparks at its end.</summary>
public sealed class LaserLineMonoComponent : Script
{
    [Stored] private LineRenderer lineRenderer = null!;
    [Stored] private ParticleSystem glow = null!;
    [Stored] private ParticleSystem hitEffect = null!;

    /// <summary>Covers the beam's end, which is cut off straight.</summary>
    [Stored] private SpriteRenderer tip = null!;

    /// <summary>How many times as wide as the beam its tip is.</summary>
    [Stored] private float tipWidth = 1.6f;

    /// <summary>The height in the world at which a beam meets the road.</summary>
    [Stored] private float road = float.MinValue;

    /// <summary>The flames at the beam's end.</summary>
    [Stored] private ParticleSystem[] fires = [];

    [Stored] private List<VisualStyleToScale> visualStyleToParticles = [];

    private int beamOrder, glowOrder;

    /// <summary>Makes the beam thicker and the sparks larger, for better guns.</summary>
    public float Strength { get; set; } = 1;

    protected override void Awake() => (beamOrder, glowOrder) = (lineRenderer.SortingOrder, glow.SortingOrder);

    public void SetLinePositions(Vector3 start, Vector3 end)
    {
        if (end.Y < road && start.Y > road)
            end = Vector3.Lerp(start, end, (start.Y - road) / (start.Y - end.Y));
        glow.Host.Position = lineRenderer.From = start;
        hitEffect.Host.Position = tip.Host.Position = lineRenderer.To = end;
    }

    /// <summary>Puts the beam and the glow at its start as deep as their gun.</summary>
    public void SetDepth(int depth)
    {
        lineRenderer.SortingOrder = beamOrder + depth;
        glow.SortingOrder = glowOrder + depth;
    }

    /// <summary>Lights the flames at the beam's end, or puts them out at once: behind a lost target they would stay in the air.</summary>
    public void Burn(bool enable)
    {
        foreach (var fire in fires)
        {
            if (fire.Enabled == enable)
                continue;

            fire.Enabled = enable;
            Play(fire, enable && lineRenderer.Enabled);
        }
    }

    /// <param name="visualStileId">Decides how large the effects are. With an unknown style they keep their size.</param>
    public void ShowLine(bool enable, int visualStileId)
    {
        lineRenderer.Enabled = tip.Enabled = enable;
        if (enable && VisualStyleToScale.TryFind(visualStyleToParticles, visualStileId, out var scale))
            glow.Host.LocalScale = hitEffect.Host.LocalScale = scale * Strength;
        Play(glow, enable);
        Play(hitEffect, enable);
        foreach (var fire in fires)
            Play(fire, enable);
    }

    public void SetLineThickness(float thickness)
    {
        lineRenderer.StartWidth = lineRenderer.EndWidth = thickness * Strength;
        tip.Size = new Vector2(lineRenderer.EndWidth * tipWidth);
    }

    private static void Play(ParticleSystem effect, bool enable)
    {
        if (enable)
            effect.Play();
        else
            effect.Stop();
    }
}
