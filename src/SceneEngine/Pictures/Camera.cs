using System.Numerics;

namespace SceneEngine;

/// <summary>Always shows 10.8 x 19.2 world units around its object: a window of another shape gets bars, never another view.</summary>
public sealed class Camera : Script
{
    public const float PixelsPerUnit = 100;
    public static readonly Vector2 DesignSize = new(1080, 1920);

    private float shakeHeight, shakeDuration = 1, shakeTime;

    /// <summary>The distance from the object to the middle of the view.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The middle of the view; the world's origin for a camera without an object.</summary>
    public Vector2 Position => Host is null ? Vector2.Zero : Host.Position.AsVector2() + Shift;

    /// <summary>Converts world units to design pixels, which count from the bottom left.</summary>
    public Matrix3x2 ToDesign
    {
        get
        {
            var middle = DesignSize / 2 - (Position + new Vector2(0, ShakenBy)) * PixelsPerUnit;
            return new Matrix3x2(PixelsPerUnit, 0, 0, PixelsPerUnit, middle.X, middle.Y);
        }
    }

    public Vector2 WorldToScreen(Vector2 place) => (place - Position) * PixelsPerUnit + DesignSize / 2;

    public Vector2 ScreenToWorld(Vector2 pixel) => (pixel - DesignSize / 2) / PixelsPerUnit + Position;

    /// <param name="part">(0, 0) is the view's bottom left corner, (1, 1) its top right one.</param>
    public Vector2 ViewportToWorld(Vector2 part) => ScreenToWorld(part * DesignSize);

    /// <summary>
    /// Makes the picture jump up and down, unless it is jumping higher already. Only the picture moves: clicks still hit what they point
    /// at.
    /// </summary>
    /// <param name="height">Height of the first jump in world units; the following ones are lower.</param>
    /// <param name="duration">Seconds until it stands still.</param>
    public void Shake(float height, float duration)
    {
        if (height >= ShakeHeight)
            (shakeHeight, shakeDuration, shakeTime) = (height, duration, 0);
    }

    /// <summary>The height of the jumps at this moment.</summary>
    private float ShakeHeight => shakeHeight * Math.Max(0, 1 - shakeTime / shakeDuration);

    private float ShakenBy
    {
        get
        {
            const float jumps = 2.5f;
            return ShakeHeight * MathF.Cos(shakeTime / shakeDuration * jumps * MathF.Tau);
        }
    }

    protected internal override void Awake() => Engine.Camera = this;

    internal override void Move() => shakeTime += Engine.Clock.Delta;

    protected internal override void OnDestroy()
    {
        if (Engine.Camera == this)
            Engine.Camera = new Camera();
    }
}
