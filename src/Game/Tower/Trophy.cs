using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Shows its picture once the player has won a land. The newest swings when the tower brakes in the next land.</summary>
public sealed class Trophy : Script
{
    /// <summary>How many lands the player has to win for it.</summary>
    [Stored] private int land = 1;

    /// <summary>Seconds until the arriving tower stands, and until the trophy hangs still again.</summary>
    private const float Pause = 1.25f, Duration = 2;

    private const float SecondsOfSwing = 0.5f;

    /// <summary>How far it swings, in degrees, and how much larger it is meanwhile.</summary>
    private const float Swing = 26, Growth = 0.45f;

    private float time = Duration;

    /// <summary>Not in Awake: the view may come from a pool, and have been made in an earlier land.</summary>
    protected override void OnEnable()
    {
        var won = EntityManager.GetSingleComponent<PlayerProgressComponent>()?.Value ?? 0;
        Host.Get<SpriteRenderer>()!.Enabled = won >= land;
        time = won == land && EntityManager.GetSingleComponent<BattleOutcomeComponent>() is { Outcome: BattleOutcome.Won } ? -Pause : Duration;
    }

    protected override void Update()
    {
        if (time >= Duration || Engine.KeepsPicture)
            return;

        time = Math.Min(time + Engine.Clock.Delta, Duration);
        var part = Math.Max(time, 0) / Duration;
        var angle = Swing * (1 - part) * (1 - part) * MathF.Sin(part * Duration / SecondsOfSwing * MathF.Tau);
        var size = 1 + Growth * MathF.Sin(part * MathF.PI);
        var hook = Host.Position.AsVector2();
        Host.Shift = Matrix3x2.CreateScale(size, hook) * Matrix3x2.CreateRotation(angle * (MathF.PI / 180), hook);
    }
}
