using System.Numerics;
using MessagePack;

namespace ZeltFramework.Core;

/// <summary>The saved form of a rotation, with the real part first.</summary>
[MessagePackObject]
public record struct QuaternionSerialize(
    [property: Key(0)] float W, [property: Key(1)] float X, [property: Key(2)] float Y, [property: Key(3)] float Z)
{
    public readonly Quaternion AsQuaternion() => new(X, Y, Z, W);
}
