using System.Numerics;

namespace SceneEngine;

/// <summary>Where renderers put their pictures. Every place ends in design pixels: 1080 x 1920, from the bottom left, y up.</summary>
public interface IPainter
{
    /// <param name="part">Index into the drawing's parts; 0 for a drawing in one piece.</param>
    /// <param name="place">Takes the drawing's own units (y down) to design pixels.</param>
    /// <param name="flash">0 as drawn, 1 all white.</param>
    void Draw(Sprite sprite, int part, in Matrix3x2 place, Colour colour, float flash = 0);

    /// <summary>Draws only what lies inside an area that counts in the drawing's own units.</summary>
    void Draw(Sprite sprite, int part, in Area inside, in Matrix3x2 place, Colour colour);

    /// <summary>Stretches the drawing from one point to another, at each as high as its width says. All in design pixels.</summary>
    void DrawLine(Sprite sprite, Vector2 from, Vector2 to, float fromWidth, float toWidth, Colour colour);

    /// <summary>From now on nothing is painted outside this area of the view, given in design pixels.</summary>
    void Clip(in Area visible);

    /// <summary>Writes one line of text around the origin of <paramref name="place"/>, which takes letter pixels (y up) to design pixels.</summary>
    void Write(ReadOnlySpan<char> text, TextStyle style, in Matrix3x2 place, Colour colour);
}

/// <param name="Size">Height of the type in design pixels.</param>
/// <param name="Align">Where the origin lies in the line: 0 at its left end, 0.5 in its middle, 1 at its right end.</param>
/// <param name="Edge">The ink around the letters and the foot under them; none when it is transparent.</param>
public readonly record struct TextStyle(float Size, float Align, Colour Edge);
