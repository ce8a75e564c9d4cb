using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>What the hero has brought along from the land before: in the first one that sees it, it swings when the tower brakes.</summary>
public sealed class Trophy : FromLandMonoComponent
{
    /// <summary>Seconds until the arriving tower stands, and until the trophy hangs still again.</summary>
    private const float Pause = 1.25f, Duration = 2;

    private const float SecondsOfSwing = 0.5f;

    /// <summary>How far it swings, in degrees, and how much larger it is meanwhile.</summary>
    private const float Swing = 26, Growth = 0.45f;

    private float time = -Pause;

    protected override void Awake()
    {
        base.Awake();
        Enabled = IsNew && EntityManager.GetSingleComponent<BattleOutcomeComponent>() is { Outcome: BattleOutcome.Won };
    }

    protected override void Update()
    {
        if (Engine.KeepsPicture)
            return;

        time += Engine.Clock.Delta;
        var part = Math.Clamp(time / Duration, 0, 1);
        var angle = Swing * (1 - part) * (1 - part) * MathF.Sin(part * Duration / SecondsOfSwing * MathF.Tau);
        var size = 1 + Growth * MathF.Sin(part * MathF.PI);
        var hook = Host.Position.AsVector2();
        Host.Shift = Matrix3x2.CreateScale(size, hook) * Matrix3x2.CreateRotation(angle * (MathF.PI / 180), hook);
        Enabled = part < 1;
    }
}
