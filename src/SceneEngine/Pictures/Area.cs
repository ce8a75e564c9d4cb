using System.Numerics;

namespace SceneEngine;

/// <summary>An upright rectangle in a plane.</summary>
public readonly record struct Area(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;

    /// <summary>The area that both have in common; its size is zero when there is none.</summary>
    public Area Common(in Area other)
    {
        var min = Vector2.Max(Min, other.Min);
        return new Area(min, Vector2.Max(min, Vector2.Min(Max, other.Max)));
    }

    public bool Contains(Vector2 point) => Vector2.Clamp(point, Min, Max) == point;
}
