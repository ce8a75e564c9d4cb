using System.Numerics;

namespace SceneEngine;

/// <summary>A source of random numbers. The same seed gives the same numbers, and so the same battle.</summary>
public sealed class Chance(int seed)
{
    private readonly Random random = new(seed);

    /// <summary>A whole number from 0 up to, not including, <paramref name="end"/>.</summary>
    public int Below(int end) => random.Next(end);

    /// <summary>A number between the two bounds, which may come in either order.</summary>
    public float Between(float a, float b) => a + (b - a) * random.NextSingle();

    /// <summary>A point inside the circle of radius 1, all places equally likely.</summary>
    public Vector2 InCircle()
    {
        float angle = Between(0, MathF.Tau), radius = MathF.Sqrt(random.NextSingle());
        return new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
    }
}
