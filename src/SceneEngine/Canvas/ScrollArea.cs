using System.Numerics;

namespace SceneEngine;

/// <summary>
/// An opening that shows a part of a larger rectangle, which can be dragged about. Everything below the area in the tree is cut off at its
/// sides.
/// </summary>
public sealed class ScrollArea : Script, IDragListener
{
    /// <summary>The part of the speed that is left after gliding for a second.</summary>
    private const float Glide = 0.03f;

    private CanvasRect opening = null!;
    private Vector2 speed;
    private bool isPulled;

    /// <summary>The rectangle to drag. It only moves in directions in which it is larger than the opening, and stops at its ends.</summary>
    public CanvasRect? Content { get; set; }

    internal Area Opening => AreaOf(opening);

    protected internal override void Awake() => opening = CanvasRect.Of(Host);

    protected internal override void Update()
    {
        if (!isPulled && Engine.Input.IsDown)
            speed = default; // a resting finger stops the gliding
        if (!isPulled && speed != default)
            Move(speed * Clock.FrameLength);
        isPulled = false;
        speed = speed.Length() < 1 ? default : speed * MathF.Pow(Glide, Clock.FrameLength);
    }

    protected internal override void OnDisable() => speed = default;

    void IDragListener.PointerDrag(Touch touch)
    {
        Move(touch.Delta);
        speed = Vector2.Lerp(speed, touch.Delta / Clock.FrameLength, 0.5f);
        isPulled = true;
    }

    private void Move(Vector2 way)
    {
        if (Content is not { } content)
            return;

        var (opening, area) = (Opening, AreaOf(content));
        // Content that game code has moved beyond its ends may stay there, but cannot be dragged any farther.
        way = Vector2.Clamp(way, Vector2.Min(default, opening.Max - area.Max), Vector2.Max(default, opening.Min - area.Min));
        content.Host.Position += new Vector3(way, 0);
    }

    private static Area AreaOf(CanvasRect rect)
    {
        var (bottomLeft, _, topRight, _) = rect.Corners;
        return new Area(Vector2.Min(bottomLeft, topRight), Vector2.Max(bottomLeft, topRight));
    }
}
