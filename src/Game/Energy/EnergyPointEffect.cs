using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Shows that a point of energy has come: the number jumps, and the bar flashes as it starts over.</summary>
public sealed class EnergyPointEffect : Script
{
    /// <summary>The number. The bolt beside it stays, for it has no room to grow before the edge of the screen.</summary>
    [Stored] private SceneObject jumping = null!;

    /// <summary>A transparent picture that covers the whole bar.</summary>
    [Stored] private Image flash = null!;

    private int points;

    protected override void Start() => points = Points;

    protected override void LateUpdate()
    {
        var before = points;
        points = Points;
        if (points <= before)
            return;

        jumping.KillTweens();
        jumping.TweenScale(1, 0.2f, from: 1.25f);
        flash.TweenAlpha(0, 0.1f, from: 1);
    }

    private static int Points => EntityManager.GetSingleComponent<PlayerEnergyComponent>()?.Value ?? 0;
}
