using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Moves its object straight to a destination. It avoids no obstacles, since the game's scenes have none.</summary>
public sealed class NavMeshAgent : Script
{
    public float Radius { get; set; } = 0.5f;

    /// <summary>Units per second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>The distance to the destination at which it stops.</summary>
    public float StoppingDistance { get; set; }

    public bool IsStopped { get; set; }

    public Vector3? Destination { get; set; }

    public float RemainingDistance => Destination is { } destination ? Vector3.Distance(Host.Position, destination) : 0;

    public void Warp(Vector3 place)
    {
        Host.Position = place;
        Destination = null;
    }

    protected override void Update()
    {
        var step = MathF.Min(Speed * Engine.Clock.Delta, RemainingDistance - StoppingDistance);
        if (!IsStopped && step > 0)
            Host.Position += Vector3.Normalize(Destination!.Value - Host.Position) * step;
    }
}
