using System.Buffers.Binary;

namespace SceneEngine;

/// <summary>The widths of a font's letters: all that the game needs to know of a font without a window.</summary>
/// <remarks>All measures are in parts of the line height.</remarks>
public sealed class LetterWidths : Asset
{
    /// <summary>The font in which all texts are written.</summary>
    public const string Game = "fonts/towerhand";

    /// <summary>For an engine without a font: all texts have the width 0.</summary>
    internal static readonly LetterWidths None = new();

    private readonly Dictionary<(ushort, ushort), float> kerning = [];
    private ushort[] glyphs = new ushort['?' + 1]; // the glyph index of each character; 0 for characters that the font lacks
    private float[] advances = [0];

    private LetterWidths() { }

    public bool Has(char letter) => letter < glyphs.Length && glyphs[letter] != 0;

    /// <summary>
    /// The distance from the start of this letter to the next one. A letter that the font lacks is written as a question mark.
    /// </summary>
    public float Advance(char letter) => advances[GlyphOf(letter)];

    /// <summary>The change of the distance between two neighbouring letters, mostly negative.</summary>
    public float Kerning(char left, char right) => kerning.GetValueOrDefault((GlyphOf(left), GlyphOf(right)));

    /// <summary>The width of a text in one line.</summary>
    public float Of(ReadOnlySpan<char> text)
    {
        float width = 0;
        for (var i = 0; i < text.Length; i++)
            width += Advance(text[i]) + (i > 0 ? Kerning(text[i - 1], text[i]) : 0);
        return width;
    }

    internal static LetterWidths? Read(AssetFile file)
    {
        var widths = new LetterWidths();
        try
        {
            widths.Read(File.ReadAllBytes(file.Path));
            return widths;
        }
        catch (Exception e) when (e is ArgumentOutOfRangeException or IndexOutOfRangeException or KeyNotFoundException)
        {
            file.Fail("this is no font");
            return null;
        }
    }

    private ushort GlyphOf(char letter) => Has(letter) ? glyphs[letter] : glyphs['?'];

    private void Read(ReadOnlySpan<byte> font)
    {
        var tables = new Dictionary<string, int>();
        for (int i = 0, at = 12; i < Number(font, 4); i++, at += 16)
            tables[System.Text.Encoding.ASCII.GetString(font.Slice(at, 4))] = BinaryPrimitives.ReadInt32BigEndian(font[(at + 8)..]);

        var header = font[tables["hhea"]..];
        var unit = 1f / (Signed(header, 4) - Signed(header, 6));
        advances = new float[Number(font, tables["maxp"] + 4)];
        int measured = Number(header, 34); // all glyphs after these are as wide as the last of them
        for (var i = 0; i < advances.Length; i++)
            advances[i] = Number(font, tables["hmtx"] + Math.Min(i, measured - 1) * 4) * unit;
        ReadCharacters(font[tables["cmap"]..]);
        if (tables.TryGetValue("kern", out var start))
            ReadPairs(font[start..], unit);
    }

    /// <summary>The table lists ranges of characters, each with its first and last one and the offset to their glyph indexes.</summary>
    private void ReadCharacters(ReadOnlySpan<byte> table)
    {
        for (var i = 0; i < Number(table, 2); i++)
        {
            var map = table[BinaryPrimitives.ReadInt32BigEndian(table[(8 + i * 8)..])..];
            if (Number(map, 0) != 4)
                continue;

            int length = Number(map, 6), last = 14, first = last + length + 2, shift = first + length, place = shift + length;
            glyphs = new ushort[char.MaxValue + 1];
            for (var at = 0; at < length; at += 2)
                for (int c = Number(map, first + at); c <= Number(map, last + at) && c != char.MaxValue; c++)
                {
                    int way = Number(map, place + at);
                    var glyph = way == 0 ? c : Number(map, place + at + way + (c - Number(map, first + at)) * 2);
                    glyphs[c] = (ushort)(way != 0 && glyph == 0 ? 0 : glyph + Number(map, shift + at));
                }

            Array.Resize(ref glyphs, Math.Max('?', Array.FindLastIndex(glyphs, glyph => glyph != 0)) + 1);
            return;
        }

        throw new KeyNotFoundException();
    }

    private void ReadPairs(ReadOnlySpan<byte> table, float unit)
    {
        for (int i = 0, at = 18; i < Number(table, 10); i++, at += 6)
            kerning[(Number(table, at), Number(table, at + 2))] = Signed(table, at + 4) * unit;
    }

    private static ushort Number(ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadUInt16BigEndian(data[at..]);
    private static short Signed(ReadOnlySpan<byte> data, int at) => BinaryPrimitives.ReadInt16BigEndian(data[at..]);
}
