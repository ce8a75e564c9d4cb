using System.Numerics;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>A vector as it is saved.</summary>
[MessagePackObject]
public record struct Vector3Serialize([property: Key(0)] float X, [property: Key(1)] float Y, [property: Key(2)] float Z)
{
    public Vector3Serialize(Vector3 v) : this(v.X, v.Y, v.Z)
    {
    }

    [IgnoreMember] public readonly Vector3 AsVector => new(X, Y, Z);
}
