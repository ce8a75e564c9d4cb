using System.Numerics;
using SceneEngine;

namespace Helpers;

/// <summary>The three angles of a turn.</summary>
public static class QuaternionExtensions
{
    /// <summary>In degrees, each from 0 up to 360.</summary>
    public static Vector3 ToEuler(this Quaternion rotation) => Pose.ToDegrees(rotation);

    /// <summary>In radians, each from 0 up to a full turn.</summary>
    public static Vector3 ToEulerRad(this Quaternion rotation) => rotation.ToEuler() * (MathF.PI / 180);

    public static Vector3 NormalizeAnglesRad(this Vector3 angles) =>
        new(angles.X.NormalizeAngleRad(), angles.Y.NormalizeAngleRad(), angles.Z.NormalizeAngleRad());

    public static float NormalizeAngleRad(this float angle) => angle.Repeat(MathF.Tau);

    /// <summary>What is left of the number when whole lengths are taken off; below zero it counts on from the length.</summary>
    public static float Repeat(this float t, float length) => (t - MathF.Floor(t / length) * length).Clamp(0, length);

    public static float Clamp(this float value, float min, float max) => value < min ? min : value > max ? max : value;
}
