using System.Numerics;

namespace SceneEngine;

/// <summary>Presses a picture flat on its ground, as a wheel does that comes from the left. All values are in design pixels.</summary>
/// <param name="Ground">The y that stays where it is.</param>
/// <param name="Gone">Up to this x nothing is left.</param>
/// <param name="Flat">From there to this x everything is flat.</param>
/// <param name="Whole">From this x on everything has its own height.</param>
public readonly record struct Press(float Ground, float Gone, float Flat, float Whole)
{
    private const float Lowest = 0.24f;

    /// <summary>The part of its height that the picture has before the wheel.</summary>
    public float Height { get; init; } = 1;

    /// <summary>How steeply both halves of a picture that broke under the wheel stand up beside it; 0 while it lies.</summary>
    public float Steepness { get; init; }

    public Vector2 Move(Vector2 place)
    {
        var part = Math.Clamp((place.X - Flat) / (Whole - Flat), 0, 1);
        var way = MathF.Abs(place.X - Flat);
        // A half that stands up can be seen whole again, but for its end under the wheel.
        var left = Lowest * Math.Clamp((place.X - Gone) / (Flat - Gone), 0, 1) + Steepness * Math.Min(1, way / (Whole - Flat));
        var height = float.Lerp(left, Math.Max(left, Height), part * part * (3 - 2 * part));
        return place with { Y = Ground + (place.Y - Ground) * height + way * Steepness };
    }
}
