using System.Numerics;

namespace SceneEngine;

/// <summary>A picture that fills its rectangle. Borders that the drawing defines are not stretched (nine-slice scaling).</summary>
public sealed class Image : Graphic
{
    public Sprite? Sprite { get; set; }

    /// <summary>How much of the picture is shown, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>The direction in which the picture grows while <see cref="Fill"/> rises.</summary>
    public Direction FillDirection { get; set; }

    /// <summary>True keeps the border as wide as it was drawn even when the object is scaled.</summary>
    public bool KeepsBorder { get; set; }

    /// <summary>False lets presses through to what lies behind the picture, unless its object is also a button.</summary>
    public bool BlocksPointer { get; set; } = true;

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        if (Sprite is not { } sprite || Fill <= 0)
            return;

        var growth = KeepsBorder ? GrowthOf(Host.ToPlane) : Vector2.One;
        if (growth.X * growth.Y == 0)
            return;

        var (size, border) = (Rect.Size * growth, sprite.Border);
        // In a rectangle that is too small the borders shrink instead of overlapping.
        var scale = sprite.Scale * Math.Min(1, Math.Min(
            size.X / ((border.Left + border.Right) * sprite.Scale), size.Y / ((border.Top + border.Bottom) * sprite.Scale)));
        Span<Band> columns = stackalloc Band[3], rows = stackalloc Band[3];
        columns = columns[..Band.Lay(columns, sprite.BoxStart.X, sprite.BoxSize.X, border.Left, border.Right, scale, size.X)];
        rows = rows[..Band.Lay(rows, sprite.BoxStart.Y, sprite.BoxSize.Y, border.Top, border.Bottom, scale, size.Y)];
        if (Fill < 1)
            Cut(size, columns, rows);

        // Drawings count from the top left corner down.
        var corner = Rect.Shape.Start;
        var fromTop = new Matrix3x2(1 / growth.X, 0, 0, -1 / growth.Y, corner.X, corner.Y + Rect.Size.Y) * place;
        var parts = Math.Max(1, sprite.Parts.Count);
        for (var part = 0; part < parts; part++)
            foreach (var row in rows)
                foreach (var column in columns)
                {
                    if (row.IsEmpty || column.IsEmpty)
                        continue;

                    var area = new Area(new Vector2(column.From, row.From), new Vector2(column.To, row.To));
                    var toRect = new Matrix3x2(column.Scale, 0, 0, row.Scale, column.Shift, row.Shift);
                    painter.Draw(sprite, part, area, toRect * fromTop, colour);
                }
    }

    private static Vector2 GrowthOf(in Matrix3x2 place) =>
        new(new Vector2(place.M11, place.M12).Length(), new Vector2(place.M21, place.M22).Length());

    private void Cut(Vector2 size, Span<Band> columns, Span<Band> rows)
    {
        var isAcross = FillDirection is Direction.Right or Direction.Left;
        var length = isAcross ? size.X : size.Y;
        var (min, max) = FillDirection is Direction.Right or Direction.Down
            ? (float.NegativeInfinity, length * Fill)
            : (length * (1 - Fill), float.PositiveInfinity);
        foreach (ref var band in isAcross ? columns : rows)
            band = band.Between(min, max);
    }
}
