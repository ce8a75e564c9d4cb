using System.Numerics;
using Microsoft.Xna.Framework.Graphics;
using SceneEngine;
using Color = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Desktop;

/// <summary>Paints the scene from the sheets of an album, with a new draw call wherever the sheet changes.</summary>
internal sealed class Painter(GraphicsDevice device, Typeface typeface) : IPainter, IDisposable
{
    private readonly Batch batch = new(device);
    private Album album = null!;
    private Matrix3x2 toWindow;
    private Rectangle view;

    public void Begin(Album album, in Letterbox view)
    {
        this.album = album;
        album.Turn();
        (toWindow, this.view) = (view.ToWindow, view.Area);
        batch.Texture = album.Shared.Texture;
        batch.Begin(this.view);
    }

    public void End() => Flush();

    public void Draw(Sprite sprite, int part, in Matrix3x2 place, Colour colour, float flash = 0) =>
        Add(PieceOf(sprite, part), place * toWindow, Premultiplied(colour), flash);

    public void DrawRim(Sprite sprite, int part, in Matrix3x2 place, Colour colour) =>
        Add(PieceOf(sprite, sprite.Parts.Count + part), place * toWindow, Premultiplied(colour), 0);

    public void Draw(Sprite sprite, int part, in Area inside, in Matrix3x2 place, Colour colour)
    {
        var toWindow = place * this.toWindow;
        var piece = PieceToCut(sprite, part, toWindow).Inside(inside);
        if (piece.Width > 0)
            Add(piece, toWindow, Premultiplied(colour), 0);
    }

    public void Draw(Sprite sprite, int part, Vector2 middle, ReadOnlySpan<Vector2> outline, in Matrix3x2 place, Colour colour)
    {
        var toWindow = place * this.toWindow;
        var piece = PieceToCut(sprite, part, toWindow);
        var premultiplied = Premultiplied(colour);
        Span<Vector2> corners = stackalloc Vector2[Piece.MostCorners];
        for (var i = 0; i < outline.Length; i++)
        {
            var count = piece.Cut(middle, outline[i], outline[(i + 1) % outline.Length], corners);
            for (var corner = 2; corner < count; corner += 2)
            {
                if (!batch.Takes(piece, premultiplied))
                    Flush();
                batch.Add(piece, corners[0], corners[corner - 1], corners[corner], corners[Math.Min(corner + 1, count - 1)], toWindow, premultiplied);
            }
        }
    }

    public void DrawLine(Sprite sprite, Vector2 from, Vector2 to, float fromWidth, float toWidth, Colour colour)
    {
        if (from == to)
            return;

        var up = Vector2.Normalize(new Vector2(from.Y - to.Y, to.X - from.X));
        ref readonly var piece = ref PieceOf(sprite, 0);
        var premultiplied = Premultiplied(colour);
        if (!batch.Takes(piece, premultiplied))
            Flush();
        batch.Add(piece, Corner(piece.X, piece.Y), Corner(piece.X + piece.Width, piece.Y),
            Corner(piece.X, piece.Y + piece.Height), Corner(piece.X + piece.Width, piece.Y + piece.Height), premultiplied);

        Vector2 Corner(float x, float y)
        {
            var way = (new Vector2(x, y) - sprite.BoxStart) / sprite.BoxSize;
            var height = float.Lerp(fromWidth, toWidth, way.X) * (0.5f - way.Y);
            return Vector2.Transform(Vector2.Lerp(from, to, way.X) + up * height, toWindow);
        }
    }

    public void Clip(in Area visible)
    {
        Flush();
        Vector2 corner = Vector2.Transform(visible.Min, toWindow), other = Vector2.Transform(visible.Max, toWindow);
        int left = (int)MathF.Round(corner.X), top = (int)MathF.Round(other.Y);
        int width = (int)MathF.Round(other.X) - left, height = (int)MathF.Round(corner.Y) - top;
        batch.Clip(Rectangle.Intersect(view, new Rectangle(left, top, width, height)));
    }

    public void Write(ReadOnlySpan<char> text, TextStyle style, in Matrix3x2 place, Colour colour)
    {
        var toWindow = place * this.toWindow;
        float growth = Growth(toWindow), scale = album.Shared.Sheet.Scale, height = style.Size * growth * scale;
        if (height < 1)
            return;

        Take(album.Shared);
        // Upright text in its own size lies on whole pixels and is sharp. Text that turns or grows uses letters of the next larger of a few
        // sizes: with the exact size, each of its frames would need new letters.
        var isStill = MathF.Abs(growth - 1) < 0.001f && toWindow.M11 > 0 && MathF.Abs(toWindow.M12) < 0.001f;
        height = isStill ? style.Size * scale : MathF.Pow(2, MathF.Ceiling(MathF.Log2(height) * 8) / 8);

        var start = new Vector2(-Width(text, height) * style.Align, -typeface.CapitalsMiddle * height);
        var back = style.Size / height;
        var line = Matrix3x2.CreateTranslation(start) * Matrix3x2.CreateScale(back, -back) * toWindow;
        if (isStill)
            line = Matrix3x2.CreateTranslation(MathF.Round(line.M31), MathF.Round(line.M32));

        var edge = style.Edge with { A = (byte)(style.Edge.A * colour.A / 255) };
        if (edge.A > 0)
            Write(text, height, line, Premultiplied(edge), isStill, edge: true);
        Write(text, height, line, Premultiplied(colour), isStill, edge: false);
    }

    public void Dispose() => batch.Dispose();

    private void Write(ReadOnlySpan<char> text, float height, in Matrix3x2 line, Color colour, bool isStill, bool edge)
    {
        float x = 0, distance = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = LetterOf(text[i], height);
            float start = isStill ? MathF.Round(x) : x, step = Step(text, i, letter, height);
            var piece = !edge ? letter.Face
                : colour.A == 255 ? letter.Edge
                : RimOf(text[i], i > 0 ? text[i - 1] : ' ', distance, height); // transparent ink would show where letters overlap
            if (piece.Width > 0)
                Add(piece with { X = piece.X + start }, line, colour, 0);
            x += step;
            distance = isStill ? MathF.Round(x) - start : step;
        }
    }

    private float Width(ReadOnlySpan<char> text, float height)
    {
        float width = 0;
        for (var i = 0; i < text.Length; i++)
            width += Step(text, i, LetterOf(text[i], height), height);
        return width;
    }

    private float Step(ReadOnlySpan<char> text, int i, in Letter letter, float height) =>
        letter.Advance + (i + 1 < text.Length ? typeface.Widths.Kerning(text[i], text[i + 1]) * height : 0);

    private Letter LetterOf(char character, float height)
    {
        if (album.Letters.TryGet(character, height, out var letter))
            return letter;

        ForgetLetters();
        album.Letters.TryGet(character, height, out letter); // a letter too large for the whole room is not drawn
        return letter;
    }

    private Piece RimOf(char character, char before, float distance, float height)
    {
        if (album.Letters.TryGetRim(character, before, distance, height, out var rim))
            return rim;

        ForgetLetters();
        album.Letters.TryGetRim(character, before, distance, height, out rim);
        return rim;
    }

    private void ForgetLetters()
    {
        Flush();
        album.ForgetExtras();
    }

    /// <summary>How much larger than in the album this transform shows a drawing.</summary>
    private float Growth(in Matrix3x2 toWindow) => MathF.Sqrt(MathF.Abs(toWindow.GetDeterminant())) / album.Shared.Sheet.Scale;

    private Piece PieceToCut(Sprite sprite, int part, in Matrix3x2 toWindow)
    {
        sprite = album.Worn(sprite);
        // A sprite with borders is drawn to be stretched between them, and needs no enlarged copy.
        if (sprite.Border != default || !album.Enlarged.TryGet(sprite, part, Growth(toWindow) / sprite.Scale, out var piece))
            return PieceOf(sprite, part);

        Take(album.Shared);
        return piece;
    }

    private ref readonly Piece PieceOf(Sprite sprite, int part)
    {
        sprite = album.Worn(sprite);
        var atlas = album[sprite];
        Take(atlas);
        return ref atlas.Sheet[sprite, part];
    }

    /// <summary>Cuts the next pieces from this texture.</summary>
    private void Take(Atlas atlas)
    {
        if (batch.Texture == atlas.Texture)
            return;

        Flush();
        batch.Texture = atlas.Texture;
    }

    /// <summary>
    /// A flash adds the piece's own light twice more. Mixed with white instead, its dark lines would grow pale, as if one saw through it.
    /// </summary>
    private void Add(in Piece piece, in Matrix3x2 place, Color colour, float flash)
    {
        Add(piece, place, colour);
        if (flash <= 0)
            return;

        var light = (colour * flash) with { A = 0 };
        Add(piece, place, light);
        Add(piece, place, light);
    }

    private void Add(in Piece piece, in Matrix3x2 place, Color colour)
    {
        if (!batch.Takes(piece, colour))
            Flush();
        batch.Add(piece, place, colour);
    }

    private void Flush()
    {
        album.UploadExtras();
        batch.Flush();
    }

    private static Color Premultiplied(Colour colour) => Color.FromNonPremultiplied(colour.R, colour.G, colour.B, colour.A);
}
