using System.Numerics;

namespace SceneEngine;

/// <summary>Converts rotations between degrees, as people write them, and quaternions. Rotates about z first, then x, then y.</summary>
public static class Pose
{
    public static Quaternion FromDegrees(Vector3 degrees)
    {
        var radians = degrees * (MathF.PI / 180);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, radians.Z);
    }

    /// <summary>A counter-clockwise rotation in the picture's plane.</summary>
    public static Quaternion FromDegrees(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * (MathF.PI / 180));

    public static Vector3 ToDegrees(Quaternion q)
    {
        var sinX = 2 * (q.W * q.X - q.Y * q.Z);
        Vector3 radians;
        if (MathF.Abs(sinX) > 0.99999f) // gimbal lock: y and z rotate about the same axis
            radians = new Vector3(MathF.CopySign(MathF.PI / 2, sinX), 2 * MathF.Atan2(q.Y, q.W), 0);
        else // written with differences of squares, which are exactly 0 at a right angle
            radians = new Vector3(
                MathF.Asin(sinX),
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), q.W * q.W + q.Z * q.Z - q.X * q.X - q.Y * q.Y),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), q.W * q.W + q.Y * q.Y - q.X * q.X - q.Z * q.Z));
        return new Vector3(Positive(radians.X), Positive(radians.Y), Positive(radians.Z));
    }

    private static float Positive(float radians)
    {
        var degrees = radians * (180 / MathF.PI) % 360;
        if (degrees < 0)
            degrees += 360;
        return degrees >= 360 ? 0 : degrees; // a tiny negative angle plus 360 is rounded to 360 itself
    }
}
