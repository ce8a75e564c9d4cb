using System.Numerics;

namespace SceneEngine;

/// <summary>Makes its object a rectangle on a canvas, held by anchors in the rectangle above it. Sizes are design pixels.</summary>
public sealed class CanvasRect : Script
{
    /// <summary>Parts of the parent's rectangle: (0, 0) is its bottom left corner.</summary>
    public Vector2 AnchorMin { get; set; } = new(0.5f);
    public Vector2 AnchorMax { get; set; } = new(0.5f);

    /// <summary>The point of the rectangle that the object's position means.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get; set; }

    public Vector2 Size { get; set; } = new(100);
}
