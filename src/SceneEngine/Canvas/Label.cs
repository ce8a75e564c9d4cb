using System.Numerics;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>
/// A text, vertically centred in its rectangle. Lines are only broken where the text says so; when
/// one is too wide for the rectangle, the whole text is written smaller.
/// </summary>
public sealed class Label : Graphic
{
    private string text = "";
    private float size = 46;
    private float width = -1; // of the longest line, in parts of the font size; below 0 when it is not known

    public string Text
    {
        get => text;
        set
        {
            if (text == value)
                return;

            (text, width) = (value, -1);
            Host?.Parent?.Arrange?.Invoke();
        }
    }

    /// <summary>The font size in design pixels.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (size == value)
                return;

            size = value;
            Host?.Parent?.Arrange?.Invoke();
        }
    }

    /// <summary>0 puts the text at the left side of the rectangle, 0.5 in the middle, 1 at the right side.</summary>
    public float Align { get; set; } = 0.5f;

    /// <summary>The colour of the outline around the letters.</summary>
    public Colour Edge { get; set; } = Colour.Ink;

    /// <summary>
    /// Sets a text that is composed in every frame, as in Write($"{gold}/s"). Allocates no memory while the text stays the same.
    /// </summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        if (!text.Text.SequenceEqual(Text))
            Text = text.Text.ToString();
        text.Clear();
    }

    /// <summary>The width of the text in design pixels when that much room is available.</summary>
    public float WidthIn(float room) => SizeIn(room) * WidthOfOne;

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        var size = SizeIn(Rect.Size.X);
        if (size <= 0)
            return;

        var style = new TextStyle(size, Align, Edge);
        var at = Rect.Shape.Start + Rect.Size * new Vector2(Align, 0.5f);
        ReadOnlySpan<char> text = Text;
        at.Y += text.Count('\n') * size / 2;
        foreach (var line in text.Split('\n'))
        {
            painter.Write(text[line], style, Matrix3x2.CreateTranslation(at) * place, colour);
            at.Y -= size;
        }
    }

    // Whole pixels only: otherwise a number that counts up would need letters of a new size for each value.
    private float SizeIn(float room)
    {
        room += 0.01f; // a rectangle measured for this text must be wide enough despite rounding errors
        return WidthOfOne * Size <= room ? Size : Math.Max(0, MathF.Floor(room / WidthOfOne));
    }

    private float WidthOfOne
    {
        get
        {
            if (width >= 0)
                return width;

            width = 0;
            ReadOnlySpan<char> text = Text;
            foreach (var line in text.Split('\n'))
                width = Math.Max(width, Host.Engine.LetterWidths.Of(text[line]));
            return width;
        }
    }
}
