using SceneEngine;

namespace Components;

/// <summary>
/// A picture of the scenery that goes along with the camera, the farther the more. It shows the same twice, side by side, and jumps by
/// half its width before the camera reaches its end.
/// </summary>
public sealed class ParallaxLayer : Script
{
    /// <summary>The share of the camera's way that the layer goes along: 1 stays where it is on the screen, 0 where it is in the world.</summary>
    [Stored] private float moveRatio = 0;

    /// <summary>Units a second that it goes to the right by itself.</summary>
    [Stored] private float drift = 0;

    [Stored] private SpriteRenderer? spriteRenderer = null;

    private float width;

    /// <summary>How far the camera has got ahead of the layer's middle.</summary>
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

        // Counted exactly: what each jump forgot would add up, and the layer's end would come into view.
        if (Math.Abs(distance) >= width / 4 && width > 0)
        {
            var jump = MathF.CopySign(width / 2, distance);
            step += jump;
            distance -= jump;
        }

        Host.LocalPosition += Host.Right * step;
    }
}
