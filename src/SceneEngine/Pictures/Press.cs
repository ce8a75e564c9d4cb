using System.Numerics;

namespace SceneEngine;

/// <summary>Presses a picture flat on its ground, as a wheel does that comes from the left. All values are in design pixels.</summary>
/// <param name="Ground">The y that stays where it is.</param>
/// <param name="Flat">Up to this x everything is flat.</param>
/// <param name="Whole">From this x on everything has its own height.</param>
public readonly record struct Press(float Ground, float Flat, float Whole)
{
    private const float Lowest = 0.24f;

    public Vector2 Move(Vector2 place)
    {
        var part = Math.Clamp((place.X - Flat) / (Whole - Flat), 0, 1);
        return place with { Y = Ground + (place.Y - Ground) * float.Lerp(Lowest, 1, part * part * (3 - 2 * part)) };
    }
}
