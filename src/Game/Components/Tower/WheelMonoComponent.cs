using SceneEngine;

namespace Components;

public sealed class WheelMonoComponent : Script
{
    [Stored] private float radius = 0.5f;

    public float Radius => radius;

    /// <param name="degrees">Counter-clockwise.</param>
    public void RotateWheel(float degrees) => Host.Turn(degrees);

    /// <summary>Measures the wheel by its picture.</summary>
    public void UpdateWheel()
    {
        if ((Host.Get<SpriteRenderer>() ?? Host.Get<Renderer>()) is { } picture)
            radius = picture.Bounds.Extents.X;
    }
}
