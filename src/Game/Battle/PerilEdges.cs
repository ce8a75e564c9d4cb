using SceneEngine;

namespace Components;

/// <summary>Lets the edges of the screen breathe in red while the hero is close to his end.</summary>
public sealed class PerilEdges : Script
{
    private const float SecondsToCome = 0.4f;

    /// <summary>The part of the light that is left between two breaths.</summary>
    private const float Least = 0.45f;

    [Stored] private Image edges = null!;

    private float light;

    protected override void Update()
    {
        var peril = HeroPeril.Now;
        light = peril > 0 ? Math.Min(light + Clock.FrameLength / SecondsToCome, peril) : 0;
        edges.Host.Active = light > 0;
        if (light > 0)
            edges.Colour = edges.Colour.WithAlpha(light * float.Lerp(Least, 1, HeroPeril.Beat));
    }
}
