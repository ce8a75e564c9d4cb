using System.Numerics;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>
/// A text in the middle of its rectangle's height. A line ends where the text says so; when one is wider than the rectangle,
/// the whole text is written smaller.
/// </summary>
public sealed class Label : Graphic
{
    private string text = "";
    private float size = 46;
    private float width = -1; // of the longest line in parts of the type's height; below 0 it is not known

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            (text, width) = (value, -1);
            Host?.Parent?.Arrange?.Invoke();
        }
    }

    /// <summary>Height of the type in design pixels.</summary>
    public float Size
    {
        get => size;
        set
        {
            if (size == value) return;
            size = value;
            Host?.Parent?.Arrange?.Invoke();
        }
    }

    /// <summary>0 begins at the left side of the rectangle, 0.5 lies in its middle, 1 ends at its right side.</summary>
    public float Align { get; set; } = 0.5f;

    /// <summary>The ink around the letters.</summary>
    public Colour Edge { get; set; } = Colour.Ink;

    /// <summary>For a text that is put together every frame, as in Write($"{gold}/s"): nothing is made while it reads the same.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text)
    {
        if (!text.Text.SequenceEqual(Text)) Text = text.Text.ToString();
        text.Clear();
    }

    /// <summary>How wide the text is where it has that much room, in design pixels.</summary>
    public float WidthIn(float room) => SizeIn(room) * WidthOfOne;

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        float size = SizeIn(Rect.Size.X);
        if (size <= 0) return;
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

    // In whole pixels: a number that counts up would otherwise need letters of another size for each of its values.
    private float SizeIn(float room)
    {
        room += 0.01f; // a rectangle that was made for the text is wide enough
        return WidthOfOne * Size <= room ? Size : Math.Max(0, MathF.Floor(room / WidthOfOne));
    }

    private float WidthOfOne
    {
        get
        {
            if (width >= 0) return width;
            width = 0;
            ReadOnlySpan<char> text = Text;
            foreach (var line in text.Split('\n')) width = Math.Max(width, Host.Engine.LetterWidths.Of(text[line]));
            return width;
        }
    }
}
