using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Looks at 10.8 x 19.2 world units around its object, always: a window of another shape gets bars, never another view.
/// </summary>
public sealed class Camera : Script
{
    public const float PixelsPerUnit = 100;
    public static readonly Vector2 DesignSize = new(1080, 1920);

    private float shakeHeight, shakeDuration = 1, shakeTime;

    /// <summary>How far beside its object it looks.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>The middle of the view. A camera without an object looks at the world's middle.</summary>
    public Vector2 Position => Host is null ? Vector2.Zero : Host.Position.AsVector2() + Shift;

    /// <summary>Takes what is painted from world units to design pixels, which count from the bottom left.</summary>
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
    /// Lets the picture jump up and down, unless it jumps higher still. Only the eye notices: whoever points at something still hits it.
    /// </summary>
    /// <param name="height">World units of the first jump; the others are lower.</param>
    /// <param name="duration">Seconds until it stands still.</param>
    public void Shake(float height, float duration)
    {
        if (height >= ShakeHeight) (shakeHeight, shakeDuration, shakeTime) = (height, duration, 0);
    }

    /// <summary>How high it jumps by now.</summary>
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
        if (Engine.Camera == this) Engine.Camera = new Camera();
    }
}
