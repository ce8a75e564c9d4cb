using System.Numerics;

namespace SceneEngine;

/// <summary>
/// An opening behind which a larger rectangle can be pulled about. Everything below it in the tree is cut off at its sides.
/// </summary>
public sealed class ScrollArea : Script, IDragListener
{
    /// <summary>What is left of the speed after a second of gliding on.</summary>
    private const float Glide = 0.03f;

    private CanvasRect opening = null!;
    private Vector2 speed;
    private bool isPulled;

    /// <summary>Moves along the sides on which it is longer than the opening, as far as its ends.</summary>
    public CanvasRect? Content { get; set; }

    internal Area Opening => AreaOf(opening);

    protected internal override void Awake() => opening = CanvasRect.Of(Host);

    protected internal override void Update()
    {
        if (!isPulled && Engine.Input.IsDown) speed = default; // a finger that rests stops it
        if (!isPulled && speed != default) Move(speed * Clock.FrameLength);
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
        if (Content is not { } content) return;
        var (opening, area) = (Opening, AreaOf(content));
        // Content that game code put beyond its ends may stay there, but goes no farther.
        way = Vector2.Clamp(way, Vector2.Min(default, opening.Max - area.Max), Vector2.Max(default, opening.Min - area.Min));
        content.Host.Position += new Vector3(way, 0);
    }

    private static Area AreaOf(CanvasRect rect)
    {
        var (bottomLeft, _, topRight, _) = rect.Corners;
        return new Area(Vector2.Min(bottomLeft, topRight), Vector2.Max(bottomLeft, topRight));
    }
}
