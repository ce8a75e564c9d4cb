using SceneEngine;
using SkiaSharp;

namespace Desktop;

/// <summary>The game's letters as outlines, and the fatter letters that lie under them as ink.</summary>
/// <remarks>All measures are in parts of a line's height.</remarks>
internal sealed class Typeface
{
    private const float Detail = 1000;

    private readonly SKFont face, edge;
    private readonly float unit;
    private readonly HashSet<char> missing = [];
    private readonly EngineLog log;

    /// <exception cref="ContentException">A font file is missing or cannot be read.</exception>
    public Typeface(AssetCatalogue assets, EngineLog log)
    {
        this.log = log;
        face = Load(assets, LetterWidths.Game);
        edge = Load(assets, LetterWidths.Game + "-edge");
        Widths = assets.Get<LetterWidths>(LetterWidths.Game);
        var metrics = face.Metrics;
        unit = 1 / (metrics.Descent - metrics.Ascent);
        using var capital = face.GetGlyphPath(face.GetGlyph('H'));
        CapitalsMiddle = capital.Bounds.MidY * unit;
    }

    /// <summary>The middle of a capital letter or digit, from the line it stands on; y points down, so this is negative.</summary>
    public float CapitalsMiddle { get; }

    public LetterWidths Widths { get; }

    /// <summary>The letter's outline in a line of that height, around the point where it starts.</summary>
    public SKPath Outline(char letter, float height, bool edge)
    {
        var path = (edge ? this.edge : face).GetGlyphPath(Known(letter));
        path.Transform(SKMatrix.CreateScale(height * unit, height * unit));
        return path;
    }

    private ushort Known(char letter)
    {
        if (face.GetGlyph(letter) is > 0 and var glyph)
            return glyph;

        if (missing.Add(letter))
            log.Warning($"the typeface has no letter '{letter}' (U+{(int)letter:X4})");
        return face.GetGlyph('?');
    }

    private static SKFont Load(AssetCatalogue assets, string address)
    {
        var file = assets.PathOf(address);
        if (file is not null && SKTypeface.FromFile(file) is { } face)
            return new SKFont(face, Detail) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };

        var problem = file is null ? "the font is missing" : "this is no font";
        throw new ContentException([new ContentMistake($"assets/{address}.ttf", "", problem)]);
    }
}
