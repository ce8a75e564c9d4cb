using System.Numerics;

namespace SceneEngine;

/// <summary>
/// An opening behind which a larger rectangle can be pulled about. Everything below it in the tree is cut off at its sides.
/// </summary>
public sealed class ScrollArea : Script, IDragListener
{
    /// <summary>What is left of the speed after a second of gliding on.</summary>
    private const float Glide = 0.03f;

    private CanvasRect _opening = null!;
    private Vector2 _speed;
    private bool _isPulled;

    /// <summary>Moves along the sides on which it is longer than the opening, as far as its ends.</summary>
    public CanvasRect? Content { get; set; }

    internal Area Opening => AreaOf(_opening);

    protected internal override void Awake() => _opening = CanvasRect.Of(Host);

    protected internal override void Update()
    {
        if (!_isPulled && Engine.Input.IsDown) _speed = default; // a finger that rests stops it
        if (!_isPulled && _speed != default) Move(_speed * Clock.FrameLength);
        _isPulled = false;
        _speed = _speed.Length() < 1 ? default : _speed * MathF.Pow(Glide, Clock.FrameLength);
    }

    protected internal override void OnDisable() => _speed = default;

    void IDragListener.PointerDrag(Touch touch)
    {
        Move(touch.Delta);
        _speed = Vector2.Lerp(_speed, touch.Delta / Clock.FrameLength, 0.5f);
        _isPulled = true;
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
