using System.Numerics;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>The saved form of a two-dimensional vector.</summary>
[MessagePackObject]
public record struct Vector2Serialize([property: Key(0)] float X, [property: Key(1)] float Y)
{
    public Vector2Serialize(Vector2 v) : this(v.X, v.Y)
    {
    }

    public static Vector2Serialize Zero => default;

    [IgnoreMember] public readonly Vector2 AsVector => new(X, Y);

    public static Vector2Serialize operator +(Vector2Serialize a, Vector2Serialize b) => new(a.AsVector + b.AsVector);

    public static Vector2Serialize operator -(Vector2Serialize a, Vector2Serialize b) => new(a.AsVector - b.AsVector);

    public static Vector2Serialize operator *(Vector2Serialize a, float factor) => new(a.AsVector * factor);

    public static Vector2Serialize operator /(Vector2Serialize a, float divisor) => new(a.X / divisor, a.Y / divisor);

    public readonly Vector2 AsNumericsVector() => AsVector;

    /// <summary>Converts a point on the ground to three dimensions: its y becomes z.</summary>
    public readonly Vector3 AsNumericsVector3() => new(X, 0, Y);

    public override readonly string ToString() => $"({X}, {Y})";
}
