using System.Numerics;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>A text in the middle of its rectangle's height. A line ends where the text says so.</summary>
public sealed class Label : Graphic
{
    public string Text { get; set; } = "";

    /// <summary>Height of the type in design pixels.</summary>
    public float Size { get; set; } = 46;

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

    internal override void Paint(IPainter painter, in Matrix3x2 place, Colour colour)
    {
        var style = new TextStyle(Size, Align, Edge);
        var at = Rect.Shape.Start + Rect.Size * new Vector2(Align, 0.5f);
        ReadOnlySpan<char> text = Text;
        at.Y += text.Count('\n') * Size / 2;
        foreach (var line in text.Split('\n'))
        {
            painter.Write(text[line], style, Matrix3x2.CreateTranslation(at) * place, colour);
            at.Y -= Size;
        }
    }
}
