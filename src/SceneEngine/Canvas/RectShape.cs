using System.Numerics;

namespace SceneEngine;

/// <summary>The measures of a rectangle on a canvas, and how it follows the one above it.</summary>
internal readonly record struct RectShape(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Size)
{
    private static readonly Vector2 Middle = new(0.5f);

    public static readonly RectShape Small = new(Middle, Middle, Middle, new Vector2(100));

    /// <summary>The whole view, placed by its bottom left corner: what lies in it is placed in design pixels.</summary>
    public static readonly RectShape View = new(Middle, Middle, Vector2.Zero, Camera.DesignSize);

    /// <summary>The bottom left corner, seen from the pivot.</summary>
    public Vector2 Start => -Pivot * Size;

    /// <summary>Where the pivot lies when the middle lies there.</summary>
    public Vector2 PivotAround(Vector2 middle) => middle + (Pivot - Middle) * Size;

    /// <summary>The place among the children of the rectangle above from which the anchored position counts.</summary>
    public Vector2 AnchorIn(in RectShape above) => above.Start + above.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot);

    /// <summary>The size that the anchors alone would give.</summary>
    public Vector2 SpanIn(in RectShape above) => (AnchorMax - AnchorMin) * above.Size;

    /// <summary>What becomes of this rectangle when the one above changes.</summary>
    /// <param name="move">How far its pivot goes.</param>
    public RectShape Follow(in RectShape before, in RectShape after, out Vector2 move)
    {
        move = AnchorIn(after) - AnchorIn(before);
        return this with { Size = Size + SpanIn(after) - SpanIn(before) };
    }
}
