using System.Numerics;

namespace SceneEngine.Tests.Pictures;

internal readonly record struct PaintedPicture(Sprite Sprite, int Part, Matrix3x2 Place, Colour Colour);

/// <summary>Keeps what renderers paint, in their order.</summary>
internal sealed class PaintedPictures : List<PaintedPicture>, IPainter
{
    public void Draw(Sprite sprite, int part, in Matrix3x2 place, Colour colour, float flash = 0) =>
        Add(new PaintedPicture(sprite, part, place, colour));

    public void Draw(Sprite sprite, int part, in Area inside, in Matrix3x2 place, Colour colour) =>
        Add(new PaintedPicture(sprite, part, place, colour));

    public void DrawLine(Sprite sprite, Vector2 from, Vector2 to, float fromWidth, float toWidth, Colour colour) { }
    public void Clip(in Area visible) { }
    public void Write(ReadOnlySpan<char> text, TextStyle style, in Matrix3x2 place, Colour colour) { }
}
