using System.Numerics;

namespace SceneEngine.Tests.Pictures;

/// <param name="Inside">The piece that was painted, in the drawing's own units; nothing for a whole drawing.</param>
internal readonly record struct PaintedPicture(Sprite Sprite, int Part, Matrix3x2 Place, Colour Colour, Area Inside = default)
{
    /// <summary>Where the piece is seen, in design pixels.</summary>
    public Area Seen
    {
        get
        {
            Vector2 a = Vector2.Transform(Inside.Min, Place), b = Vector2.Transform(Inside.Max, Place);
            return new Area(Vector2.Min(a, b), Vector2.Max(a, b));
        }
    }
}

/// <summary>Keeps what renderers and widgets paint, in their order.</summary>
internal sealed class PaintedPictures : List<PaintedPicture>, IPainter
{
    public List<string> Texts { get; } = [];
    public List<Area> Clips { get; } = [];

    public void Draw(Sprite sprite, int part, in Matrix3x2 place, Colour colour, float flash = 0) =>
        Add(new PaintedPicture(sprite, part, place, colour));

    /// <summary>Notes the area only as far as it lies in the drawing's box.</summary>
    public void Draw(Sprite sprite, int part, in Area inside, in Matrix3x2 place, Colour colour) =>
        Add(new PaintedPicture(sprite, part, place, colour, inside.Common(new Area(sprite.BoxStart, sprite.BoxStart + sprite.BoxSize))));

    public void Draw(Sprite sprite, int part, Vector2 middle, ReadOnlySpan<Vector2> outline, in Matrix3x2 place, Colour colour)
    {
        Vector2 min = middle, max = middle;
        foreach (var corner in outline)
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        Draw(sprite, part, new Area(min, max), place, colour);
    }

    public void DrawLine(Sprite sprite, Vector2 from, Vector2 to, float fromWidth, float toWidth, Colour colour) { }
    public void Clip(in Area visible) => Clips.Add(visible);

    public void Write(ReadOnlySpan<char> text, TextStyle style, in Matrix3x2 place, Colour colour) =>
        Texts.Add($"{text} at {place.Translation}");
}
