using SceneEngine;

namespace Components;

/// <summary>
/// A picture of the scenery that follows the camera; the farther away it should look, the more. Both halves of the picture are the same, so
/// it can jump by half its width before the camera reaches its end.
/// </summary>
public sealed class ParallaxLayer : Script
{
    /// <summary>The share of the camera's way that the layer follows: 1 stands still on the screen, 0 stands still in the world.</summary>
    [Stored] private float moveRatio = 0;

    /// <summary>The layer's own speed to the right, in units a second.</summary>
    [Stored] private float drift = 0;

    [Stored] private SpriteRenderer? spriteRenderer = null;

    private float width;

    /// <summary>How far the camera is to the right of the layer's middle.</summary>
    private float distance;

    /// <param name="way">How far the camera has moved to the right.</param>
    public void Follow(float way)
    {
        distance += way;
        Move(moveRatio * way);
    }

    protected override void Awake() => spriteRenderer ??= Host.Get<SpriteRenderer>();

    protected override void Start() => width = spriteRenderer!.Size.X;

    protected override void Update() => Move(drift * Engine.Clock.Delta);

    private void Move(float step)
    {
        distance -= step;

        // The rest after a jump is kept: lost, it would add up until the layer's end came into view.
        if (Math.Abs(distance) >= width / 4 && width > 0)
        {
            var jump = MathF.CopySign(width / 2, distance);
            step += jump;
            distance -= jump;
        }

        Host.LocalPosition += Host.Right * step;
    }
}
