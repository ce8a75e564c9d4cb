using System.Numerics;

namespace SceneEngine;

/// <summary>The measures of a rectangle on a canvas, and how it follows its parent.</summary>
internal readonly record struct RectShape(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Size)
{
    private static readonly Vector2 Middle = new(0.5f);

    public static readonly RectShape Small = new(Middle, Middle, Middle, new Vector2(100));

    /// <summary>The whole view with its pivot at the bottom left corner, so that its children are placed in design pixels.</summary>
    public static readonly RectShape View = new(Middle, Middle, Vector2.Zero, Camera.DesignSize);

    /// <summary>The bottom left corner relative to the pivot.</summary>
    public Vector2 Start => -Pivot * Size;

    /// <summary>The place of the pivot when the rectangle's middle lies at that point.</summary>
    public Vector2 PivotAround(Vector2 middle) => middle + (Pivot - Middle) * Size;

    /// <summary>The point from which the anchored position counts, in the coordinates of the parent's children.</summary>
    public Vector2 AnchorIn(in RectShape above) => above.Start + above.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    /// <summary>The size of the area between the anchors.</summary>
    public Vector2 SpanIn(in RectShape above) => (AnchorMax - AnchorMin) * above.Size;

    /// <summary>This rectangle after its parent has changed.</summary>
    /// <param name="move">How far the pivot moves.</param>
    public RectShape Follow(in RectShape before, in RectShape after, out Vector2 move)
    {
        move = AnchorIn(after) - AnchorIn(before);
        return this with { Size = Size + SpanIn(after) - SpanIn(before) };
    }
}
