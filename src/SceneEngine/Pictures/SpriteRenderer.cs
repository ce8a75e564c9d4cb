using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a drawing, its parts unmoved, at its own size, or stretched or repeated to fill another size.</summary>
public sealed class SpriteRenderer : Renderer
{
    private Vector2? size;

    public Sprite? Sprite { get; set; }

    /// <summary>Width and height in world units, before the object's own scale. The drawing's own size unless another one is set.</summary>
    public Vector2 Size
    {
        get => size ?? Sprite?.Size ?? Vector2.Zero;
        set => size = value;
    }

    /// <summary>True fills the size with whole copies of the drawing, slightly scaled to fit, instead of stretching one.</summary>
    public bool Tiled { get; set; }

    public override Bounds Bounds
    {
        get
        {
            if (Sprite is null)
                return base.Bounds;

            var start = Start(Sprite);
            return BoundsOf(start, start + Size);
        }
    }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (Sprite is null || Colour.A == 0)
            return;

        Vector2 size = Size, own = Sprite.Size, copies = Vector2.One;
        if (Tiled)
            copies = Vector2.Max(Vector2.One, new Vector2(MathF.Round(size.X / own.X), MathF.Round(size.Y / own.Y)));
        var step = size / copies;
        // The copy's bottom left corner lies at the origin, so that copies join without a gap.
        var copy = Sprite.ToUnits * Matrix3x2.CreateTranslation(-Sprite.Corner) * Matrix3x2.CreateScale(step / own);
        var place = Host.Shown * toDesign;
        var start = Start(Sprite);
        var pieces = Math.Max(1, Sprite.Parts.Count);
        for (var y = 0; y < copies.Y; y++)
            for (var x = 0; x < copies.X; x++)
            {
                var there = copy * Matrix3x2.CreateTranslation(start + step * new Vector2(x, y)) * place;
                for (var i = 0; i < pieces; i++)
                    painter.Draw(Sprite, i, there, Colour, Flash);
            }
    }

    /// <summary>The bottom left corner. The pivot stays at the same point of the picture, whatever its size.</summary>
    private Vector2 Start(Sprite sprite) => sprite.Corner * (Size / sprite.Size);
}
