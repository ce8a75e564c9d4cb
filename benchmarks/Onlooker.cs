using System.Numerics;
using SceneEngine;

namespace Benchmarks;

/// <summary>Takes everything that is painted and draws nothing.</summary>
internal sealed class Onlooker : IPainter
{
    private int heard, seen;

    public void Hear(string name) => heard++;
    public void Draw(Sprite sprite, int part, in Matrix3x2 place, Colour colour, float flash = 0) => seen++;
    public void Draw(Sprite sprite, int part, in Area inside, in Matrix3x2 place, Colour colour) => seen++;
    public void DrawLine(Sprite sprite, Vector2 from, Vector2 to, float fromWidth, float toWidth, Colour colour) => seen++;
    public void Clip(in Area visible) { }
    public void Write(ReadOnlySpan<char> text, TextStyle style, in Matrix3x2 place, Colour colour) => seen++;
}
