using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a drawing at rest, at its own size or stretched to another.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    /// <summary>Width and height in world units; null keeps the drawing's own.</summary>
    public Vector2? Size { get; set; }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (Sprite is null) return;
        var place = Sprite.ToUnits;
        if (Size is { } size) place *= Matrix3x2.CreateScale(size / Sprite.Size);
        place = place * Place * toDesign;
        int pieces = Math.Max(1, Sprite.Parts.Count);
        for (int i = 0; i < pieces; i++) painter.Draw(Sprite, i, place, Colour, Flash);
    }
}
