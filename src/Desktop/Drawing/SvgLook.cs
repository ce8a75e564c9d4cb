using SkiaSharp;

namespace Desktop;

/// <summary>Colours and lines of an SVG shape, which inherits from its group what it does not name itself.</summary>
internal record struct SvgLook
{
    public static readonly SvgLook Default = new() { Fill = SKColors.Black, Width = 1, FillOpacity = 1, StrokeOpacity = 1 };

    private static readonly SKColor Light = new(0xFF, 0xFD, 0xF0);

    public SKColor? Fill, Stroke;
    public float FillOpacity, StrokeOpacity, Width;
    public SKStrokeCap Cap;
    public SKStrokeJoin Join;

    public readonly void Draw(SKCanvas canvas, SKPaint brush, SKPath shape)
    {
        if (Fill is { } fill)
            Paint(canvas, brush, shape, fill, FillOpacity);
        if (Stroke is not { } stroke)
            return;

        brush.Style = SKPaintStyle.Stroke;
        (brush.StrokeWidth, brush.StrokeCap, brush.StrokeJoin) = (Width, Cap, Join);
        Paint(canvas, brush, shape, stroke, StrokeOpacity);
        brush.Style = SKPaintStyle.Fill;
    }

    /// <summary>A rounded body: light along its upper left rim, shade along the lower right one, and ink around it.</summary>
    public readonly void DrawForm(SKCanvas canvas, SKPaint brush, SKPath shape, Tone tone)
    {
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        Paint(canvas, brush, shape, tone.Light, FillOpacity);
        // Light fills the shape, shade covers all of it but the upper left rim, and the base colour all of that but the lower right rim.
        using (var inner = Moved(shape, Width * 0.95f, Width * 0.95f))
            canvas.ClipPath(inner, antialias: true);
        Paint(canvas, brush, shape, tone.Shade, FillOpacity);
        using (var body = Moved(shape, Width * -1.1f, Width * -1.5f))
            Paint(canvas, brush, body, tone.Base, FillOpacity);
        canvas.Restore();
        (this with { Fill = null }).Draw(canvas, brush, shape);
    }

    /// <summary>The shape with its ink in one light colour, wider by the rim.</summary>
    public readonly void DrawRim(SKCanvas canvas, SKPaint brush, SKPath shape, float rim) => (this with
    {
        Fill = Fill is null ? null : Light,
        Stroke = Light,
        Width = (Stroke is null ? 0 : Width) + 2 * rim,
        Join = SKStrokeJoin.Round,
    }).Draw(canvas, brush, shape);

    private static void Paint(SKCanvas canvas, SKPaint brush, SKPath shape, SKColor colour, float opacity)
    {
        brush.Color = colour.WithAlpha((byte)MathF.Round(colour.Alpha * opacity));
        canvas.DrawPath(shape, brush);
    }

    private static SKPath Moved(SKPath shape, float x, float y)
    {
        var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(x, y));
        return moved;
    }
}
