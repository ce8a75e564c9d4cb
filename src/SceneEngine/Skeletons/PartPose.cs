using System.Numerics;

namespace SceneEngine;

/// <summary>How a part differs from where it was drawn, not counting the movement of its parent.</summary>
/// <param name="Angle">Degrees, counter-clockwise.</param>
/// <param name="Move">In world units, y up.</param>
internal record struct PartPose(float Angle, Vector2 Move, Vector2 Scale)
{
    public static readonly PartPose AtRest = new(0, Vector2.Zero, Vector2.One);

    /// <summary>The pose as a matrix in the drawing's units, where y points down.</summary>
    public readonly Matrix3x2 About(Vector2 pivot)
    {
        const float unit = Camera.PixelsPerUnit / Sprite.WorldScale;
        var (sin, cos) = MathF.SinCos(-Angle * (MathF.PI / 180));
        float a = cos * Scale.X, b = sin * Scale.X, c = -sin * Scale.Y, d = cos * Scale.Y;
        return new Matrix3x2(a, b, c, d,
            pivot.X - pivot.X * a - pivot.Y * c + Move.X * unit,
            pivot.Y - pivot.X * b - pivot.Y * d - Move.Y * unit);
    }
}
