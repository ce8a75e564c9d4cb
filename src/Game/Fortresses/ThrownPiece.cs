using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Lets a flat piece of a ruin fly from where it broke off to its place on the road, where it stays.</summary>
public sealed class ThrownPiece : Script
{
    /// <summary>Seconds in the air for each unit of height, and how often the piece turns over meanwhile.</summary>
    private const float Pace = 0.42f, Turns = 1;

    private float time;

    public required Vector3 From { get; init; }

    /// <summary>How high it flies, in units.</summary>
    public required float Height { get; init; }

    protected override void Start() => Move();

    protected override void Update()
    {
        time += Engine.Clock.Delta;
        Move();
    }

    private void Move()
    {
        var left = 1 - Math.Min(time / (Pace * MathF.Sqrt(Height) * 1.4f), 1);
        var way = (From - Host.Position).AsVector2() * left + new Vector2(0, Height * 4 * left * (1 - left));
        Host.Shift = Matrix3x2.CreateRotation(left * Turns * MathF.Tau, Host.Position.AsVector2()) * Matrix3x2.CreateTranslation(way);
        Enabled = left > 0;
    }
}
