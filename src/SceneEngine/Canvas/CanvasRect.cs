using System.Numerics;

namespace SceneEngine;

/// <summary>Makes its object a rectangle on a canvas. The object's position is the rectangle's pivot, in design pixels.</summary>
/// <remarks>
/// Anchors are parts of the rectangle above: (0, 0) is its bottom left corner, (1, 1) its top right one. When that one
/// changes its size, this one keeps its distance to them. Moving, turning or scaling the object itself is always right.
/// </remarks>
public sealed class CanvasRect : Script
{
    private RectShape _shape = RectShape.Small;

    internal ref readonly RectShape Shape => ref _shape;

    public Vector2 AnchorMin
    {
        get => _shape.AnchorMin;
        set => Anchor(value, AnchorMax);
    }

    public Vector2 AnchorMax
    {
        get => _shape.AnchorMax;
        set => Anchor(AnchorMin, value);
    }

    /// <summary>The point of the rectangle that the object's position means, as parts of its size.</summary>
    public Vector2 Pivot
    {
        get => _shape.Pivot;
        set => Change(_shape with { Pivot = value });
    }

    /// <summary>Width and height before any scale.</summary>
    public Vector2 Size
    {
        get => _shape.Size;
        set => Change(_shape with { Size = value });
    }

    /// <summary>How much larger the rectangle is than what lies between its anchors.</summary>
    public Vector2 SizeDifference
    {
        get => Size - _shape.SpanIn(Above);
        set => Size = _shape.SpanIn(Above) + value;
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => new Vector2(Host.LocalPosition.X, Host.LocalPosition.Y) - _shape.AnchorIn(Above);
        set => Host.LocalPosition = new Vector3(_shape.AnchorIn(Above) + value, Host.LocalPosition.Z);
    }

    /// <summary>Where the corners are seen, in design pixels.</summary>
    public (Vector2 BottomLeft, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomRight) Corners
    {
        get
        {
            var place = Host.ToPlane;
            Vector2 min = _shape.Start, max = min + Size;
            return (Vector2.Transform(min, place), Vector2.Transform(new Vector2(min.X, max.Y), place),
                Vector2.Transform(max, place), Vector2.Transform(new Vector2(max.X, min.Y), place));
        }
    }

    /// <summary>True when the point, in design pixels, lies in the rectangle, however it is turned and scaled.</summary>
    public bool Contains(Vector2 point)
    {
        if (!Matrix3x2.Invert(Host.ToPlane, out var back)) return false;
        var inside = Vector2.Transform(point, back) - _shape.Start;
        return inside.X >= 0 && inside.Y >= 0 && inside.X <= Size.X && inside.Y <= Size.Y;
    }

    /// <summary>The object's rectangle; it gets one when it has none.</summary>
    internal static CanvasRect Of(SceneObject host) => host.Get<CanvasRect>() ?? host.Add<CanvasRect>();

    private RectShape Above => Host.Parent?.Get<CanvasRect>() is { } above ? above._shape : default;

    protected internal override void Awake() => Host.Parent?.Arrange?.Invoke();

    /// <summary>For a template, which has worked out the places of all children already.</summary>
    internal void Begin(in RectShape shape) => _shape = shape;

    // New anchors keep the distances to them, so the rectangle goes where they went.
    private void Anchor(Vector2 min, Vector2 max)
    {
        var next = _shape with { AnchorMin = min, AnchorMax = max };
        if (Host is null)
        {
            _shape = next;
            return;
        }
        var (position, difference) = (AnchoredPosition, SizeDifference);
        _shape = next;
        SizeDifference = difference;
        AnchoredPosition = position;
    }

    private void Change(in RectShape next)
    {
        if (next == _shape) return;
        var before = _shape;
        _shape = next;
        if (Host is null) return; // it is being made
        for (int i = 0; i < Host.Children.Count; i++)
        {
            if (Host.Children[i].Get<CanvasRect>() is not { } below) continue;
            var shape = below._shape.Follow(before, next, out var move);
            below.Host.LocalPosition += new Vector3(move, 0);
            below.Change(shape);
        }
        Host.Arrange?.Invoke();
        Host.Parent?.Arrange?.Invoke();
    }
}
