using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Looks at 10.8 x 19.2 world units around its object, always: a window of another shape gets bars, never another view.
/// </summary>
public sealed class Camera : Script
{
    public const float PixelsPerUnit = 100;
    public static readonly Vector2 DesignSize = new(1080, 1920);
    public static readonly Vector2 ViewSize = DesignSize / PixelsPerUnit;

    /// <summary>How far beside its object it looks.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The middle of the view. A camera without an object looks at the world's middle.</summary>
    public Vector2 Position => Host is null ? Vector2.Zero : Host.Position.AsVector2() + Shift;

    /// <summary>Takes world units to design pixels, which count from the bottom left.</summary>
    public Matrix3x2 ToDesign
    {
        get
        {
            var middle = DesignSize / 2 - Position * PixelsPerUnit;
            return new Matrix3x2(PixelsPerUnit, 0, 0, PixelsPerUnit, middle.X, middle.Y);
        }
    }

    public Vector2 WorldToScreen(Vector2 place) => (place - Position) * PixelsPerUnit + DesignSize / 2;

    public Vector2 ScreenToWorld(Vector2 pixel) => (pixel - DesignSize / 2) / PixelsPerUnit + Position;

    /// <param name="part">(0, 0) is the view's bottom left corner, (1, 1) its top right one.</param>
    public Vector2 ViewportToWorld(Vector2 part) => ScreenToWorld(part * DesignSize);

    protected internal override void Awake() => Engine.Camera = this;

    protected internal override void OnDestroy()
    {
        if (Engine.Camera == this) Engine.Camera = new Camera();
    }
}
