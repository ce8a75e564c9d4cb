using System.Numerics;

namespace SceneEngine;

/// <summary>Makes its object a rectangle on a canvas. The object's position is the rectangle's pivot, in design pixels.</summary>
/// <remarks>
/// Anchors are points in the parent's rectangle: (0, 0) is its bottom left corner, (1, 1) its top right one. When the parent changes
/// its size, this rectangle keeps its distances to the anchors. The object itself can be moved, rotated and scaled at any time.
/// </remarks>
public sealed class CanvasRect : Script
{
    private RectShape shape = RectShape.Small;

    internal ref readonly RectShape Shape => ref shape;

    public Vector2 AnchorMin
    {
        get => shape.AnchorMin;
        set => Anchor(value, AnchorMax);
    }

    public Vector2 AnchorMax
    {
        get => shape.AnchorMax;
        set => Anchor(AnchorMin, value);
    }

    /// <summary>
    /// The point of the rectangle that lies at the object's position, from (0, 0) at the bottom left to (1, 1) at the top right.
    /// </summary>
    public Vector2 Pivot
    {
        get => shape.Pivot;
        set => Change(shape with { Pivot = value });
    }

    /// <summary>Width and height before scaling.</summary>
    public Vector2 Size
    {
        get => shape.Size;
        set => Change(shape with { Size = value });
    }

    /// <summary>How much larger the rectangle is than the area between its anchors.</summary>
    public Vector2 SizeDifference
    {
        get => Size - shape.SpanIn(Above);
        set => Size = shape.SpanIn(Above) + value;
    }

    /// <summary>The distance from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => Host.LocalPosition.AsVector2() - shape.AnchorIn(Above);
        set => Host.LocalPosition = new Vector3(shape.AnchorIn(Above) + value, Host.LocalPosition.Z);
    }

    /// <summary>The corners in the view, in design pixels.</summary>
    public (Vector2 BottomLeft, Vector2 TopLeft, Vector2 TopRight, Vector2 BottomRight) Corners
    {
        get
        {
            var place = Host.ToPlane;
            Vector2 min = shape.Start, max = min + Size;
            return (Vector2.Transform(min, place), Vector2.Transform(new Vector2(min.X, max.Y), place),
                Vector2.Transform(max, place), Vector2.Transform(new Vector2(max.X, min.Y), place));
        }
    }

    /// <summary>Whether the point, in design pixels, lies in the rectangle. Rotation and scale are taken into account.</summary>
    public bool Contains(Vector2 point)
    {
        if (!Matrix3x2.Invert(Host.ToPlane, out var back))
            return false;

        var inside = Vector2.Transform(point, back) - shape.Start;
        return inside.X >= 0 && inside.Y >= 0 && inside.X <= Size.X && inside.Y <= Size.Y;
    }

    /// <summary>The object's rectangle; the object gets one when it has none.</summary>
    internal static CanvasRect Of(SceneObject host) => host.Get<CanvasRect>() ?? host.Add<CanvasRect>();

    private RectShape Above => Host.Parent?.Get<CanvasRect>() is { } above ? above.shape : default;

    protected internal override void Awake() => Host.Parent?.Arrange?.Invoke();

    /// <summary>Sets the shape without moving the children: the template has already worked out their places.</summary>
    internal void Begin(in RectShape shape) => this.shape = shape;

    // The rectangle keeps its distances to the anchors, so it moves with them.
    private void Anchor(Vector2 min, Vector2 max)
    {
        var next = shape with { AnchorMin = min, AnchorMax = max };
        if (Host is null)
        {
            shape = next;
            return;
        }

        var (position, difference) = (AnchoredPosition, SizeDifference);
        shape = next;
        SizeDifference = difference;
        AnchoredPosition = position;
    }

    private void Change(in RectShape next)
    {
        if (next == shape)
            return;

        var before = shape;
        shape = next;
        if (Host is null)
            return; // the script is still being created

        for (var i = 0; i < Host.Children.Count; i++)
        {
            if (Host.Children[i].Get<CanvasRect>() is not { } below)
                continue;

            var shape = below.shape.Follow(before, next, out var move);
            below.Host.LocalPosition += new Vector3(move, 0);
            below.Change(shape);
        }

        Host.Arrange?.Invoke();
        Host.Parent?.Arrange?.Invoke();
    }
}
