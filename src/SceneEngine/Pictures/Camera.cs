using System.Numerics;

namespace SceneEngine;

/// <summary>Looks at 10.8 x 19.2 world units, always: a window of another shape gets bars, never another view.</summary>
public sealed class Camera
{
    public const float PixelsPerUnit = 100;
    public static readonly Vector2 DesignSize = new(1080, 1920);
    public static readonly Vector2 ViewSize = DesignSize / PixelsPerUnit;

    /// <summary>The middle of the view.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Takes world units to design pixels, which count from the bottom left.</summary>
    public Matrix3x2 ToDesign => new(PixelsPerUnit, 0, 0, PixelsPerUnit,
        DesignSize.X / 2 - Position.X * PixelsPerUnit, DesignSize.Y / 2 - Position.Y * PixelsPerUnit);

    public Vector2 WorldToScreen(Vector2 place) => (place - Position) * PixelsPerUnit + DesignSize / 2;

    public Vector2 ScreenToWorld(Vector2 pixel) => (pixel - DesignSize / 2) / PixelsPerUnit + Position;

    /// <param name="part">(0, 0) is the view's bottom left corner, (1, 1) its top right one.</param>
    public Vector2 ViewportToWorld(Vector2 part) => ScreenToWorld(part * DesignSize);
}
