using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>A cloud out of which lightning strikes now and then. For a blink it lights up the cloud and the land, not those who fight there.</summary>
public sealed class Thundercloud : Script
{
    private const float ShortestPause = 3, LongestPause = 7;

    /// <summary>How bright the land becomes at most.</summary>
    private const float Glare = 0.26f;

    /// <summary>The brightness at a time in seconds: it strikes twice, and the light of the second stroke lingers.</summary>
    private static readonly (float Time, float Light)[] strokes = [(0, 1), (0.07f, 1), (0.09f, 0.2f), (0.13f, 0.2f), (0.14f, 1), (0.22f, 0.9f), (0.5f, 0)];

    [Stored] private SpriteRenderer bolt = null!;
    [Stored] private SpriteRenderer light = null!;

    private float time;

    protected override void OnEnable()
    {
        time = -ShortestPause / 2;
        Show(0);
    }

    protected override void Update()
    {
        time += Engine.Clock.Delta;
        if (time < 0)
            return;

        Show(LightAt(time));
        // After a victory the weather clears up.
        if (time >= strokes[^1].Time && EntityManager.GetSingleComponent<BattleOutcomeComponent>()?.Outcome != BattleOutcome.Won)
            time = -Engine.LooksChance.Between(ShortestPause, LongestPause);
    }

    private static float LightAt(float time)
    {
        for (var i = 1; i < strokes.Length; i++)
        {
            var (from, to) = (strokes[i - 1], strokes[i]);
            if (time < to.Time)
                return float.Lerp(from.Light, to.Light, (time - from.Time) / (to.Time - from.Time));
        }

        return 0;
    }

    private void Show(float brightness)
    {
        // The bolt itself is gone before its light.
        bolt.Alpha = Math.Clamp(brightness * 3 - 1.2f, 0, 1);
        light.Alpha = brightness * Glare;
        Host.Get<Renderer>()!.Flash = brightness * 0.45f;
    }
}
