using System.Numerics;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>The saved form of a vector. Two of them are equal when all parts differ by less than 0.0001.</summary>
[MessagePackObject]
public record struct Vector3Serialize([property: Key(0)] float X, [property: Key(1)] float Y, [property: Key(2)] float Z)
{
    public Vector3Serialize(Vector3 v) : this(v.X, v.Y, v.Z)
    {
    }

    /// <summary>Converts a point on the ground to three dimensions: its y becomes z.</summary>
    public Vector3Serialize(Vector2Serialize v) : this(v.X, 0, v.Y)
    {
    }

    public static Vector3Serialize Zero => default;

    [IgnoreMember] public readonly Vector3 AsVector => new(X, Y, Z);

    [IgnoreMember] public readonly float sqrMagnitude => AsVector.LengthSquared();

    public static Vector3Serialize operator +(Vector3Serialize a, Vector3Serialize b) => new(a.AsVector + b.AsVector);

    public static Vector3Serialize operator -(Vector3Serialize a, Vector3Serialize b) => new(a.AsVector - b.AsVector);

    public static Vector3Serialize operator *(Vector3Serialize a, float factor) => new(a.AsVector * factor);

    public static Vector3Serialize operator /(Vector3Serialize a, float divisor) => new(a.X / divisor, a.Y / divisor, a.Z / divisor);

    public void SetVector3Serialize(Vector3 v) => this = new(v);

    public readonly Vector3 AsNumericsVector() => AsVector;

    /// <summary>The point on the ground, without the height.</summary>
    public readonly Vector2 AsNumericsVector2() => new(X, Z);

    public readonly bool Equals(Vector3Serialize other) =>
        Math.Abs(X - other.X) < 0.0001 && Math.Abs(Y - other.Y) < 0.0001 && Math.Abs(Z - other.Z) < 0.0001;

    // Almost equal vectors count as equal but have different hashes, so do not use them as keys.
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);

    public override readonly string ToString() => $"({X}, {Y}, {Z})";
}
