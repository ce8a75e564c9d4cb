using SceneEngine;
using SkiaSharp;

namespace Desktop;

/// <summary>The game's letters as outlines, and the fatter ones that lie under them as ink.</summary>
/// <remarks>All measures are in parts of a line's height.</remarks>
internal sealed class Typeface
{
    private const float Detail = 1000;

    private readonly SKFont _face, _edge;
    private readonly float _unit;
    private readonly Dictionary<(char, char), float> _kerning = [];
    private readonly HashSet<char> _missing = [];
    private readonly EngineLog _log;

    /// <exception cref="ContentException">A font file is missing or is none.</exception>
    public Typeface(AssetCatalogue assets, EngineLog log)
    {
        _log = log;
        _face = Load(assets, "fonts/towerhand");
        _edge = Load(assets, "fonts/towerhand-edge");
        var metrics = _face.Metrics;
        _unit = 1 / (metrics.Descent - metrics.Ascent);
        using var capital = _face.GetGlyphPath(_face.GetGlyph('H'));
        CapitalsMiddle = capital.Bounds.MidY * _unit;
    }

    /// <summary>The middle of a capital letter or digit, from the line it stands on; y points down, so this is negative.</summary>
    public float CapitalsMiddle { get; }

    /// <summary>From this letter's start to the next one's.</summary>
    public float Advance(char letter) => _face.MeasureText([Known(letter)]) * _unit;

    /// <summary>How much nearer or farther than usual two neighbours stand.</summary>
    public float Kerning(char left, char right)
    {
        if (_kerning.TryGetValue((left, right), out float known)) return known;
        Span<int> change = [0, 0];
        _face.Typeface.GetKerningPairAdjustments([Known(left), Known(right)], change);
        return _kerning[(left, right)] = change[0] * Detail / _face.Typeface.UnitsPerEm * _unit;
    }

    /// <summary>The letter's outline in a line of that height, around the point where it starts.</summary>
    public SKPath Outline(char letter, float height, bool edge)
    {
        var path = (edge ? _edge : _face).GetGlyphPath(Known(letter));
        path.Transform(SKMatrix.CreateScale(height * _unit, height * _unit));
        return path;
    }

    private ushort Known(char letter)
    {
        if (_face.GetGlyph(letter) is > 0 and var glyph) return glyph;
        if (_missing.Add(letter)) _log.Warning($"the typeface has no letter '{letter}' (U+{(int)letter:X4})");
        return _face.GetGlyph('?');
    }

    private static SKFont Load(AssetCatalogue assets, string address)
    {
        string? file = assets.PathOf(address);
        if (file != null && SKTypeface.FromFile(file) is { } face)
            return new SKFont(face, Detail) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        string problem = file is null ? "the font is missing" : "this is no font";
        throw new ContentException([new ContentMistake($"assets/{address}.ttf", "", problem)]);
    }
}
