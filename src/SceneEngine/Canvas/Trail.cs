using System.Numerics;

namespace SceneEngine;

/// <summary>The last stretch of a way that leads down, with a round end. It closes a picture of the whole way that is shown only in part.</summary>
public sealed class Trail : Graphic
{
    private const float Step = 1.5f;

    /// <summary>Round and white.</summary>
    public Sprite? Dot { get; set; }

    /// <summary>The distance of the way's middle from the left edge, at each distance from the upper one.</summary>
    public Curve Way { get; set; } = new(Vector2.Zero);

    /// <summary>How far down the way leads by now.</summary>
    public float End { get; set; }

    /// <summary>With the edge on both sides.</summary>
    public float Width { get; set; } = 10;

    public float EdgeWidth { get; set; }
    public Colour Edge { get; set; } = Colour.White;

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        if (Dot is null)
            return;

        // The surface begins earlier: otherwise the edge's first dot would lie across the way.
        PaintDots(painter, place, Edge, Width, 1.2f * Width);
        PaintDots(painter, place, colour, Width - 2 * EdgeWidth, 2 * Width);
    }

    private void PaintDots(IPainter painter, in Matrix3x2 place, Colour colour, float width, float length)
    {
        var corner = Rect.Shape.Start + new Vector2(0, Rect.Size.Y);
        var dot = Matrix3x2.CreateTranslation(-Dot!.BoxStart - Dot.BoxSize / 2) * Matrix3x2.CreateScale(width / Dot.BoxSize.X);
        for (var y = Math.Max(End - length, Way.Start); y <= End; y += Step)
            painter.Draw(Dot, 0, dot * Matrix3x2.CreateTranslation(corner + new Vector2(Way.At(y), -y)) * place, colour);
    }
}
