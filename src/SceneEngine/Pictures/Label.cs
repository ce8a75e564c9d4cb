using System.Numerics;

namespace SceneEngine;

/// <summary>A line of text in the scene.</summary>
public sealed class Label : Renderer
{
    public string Text { get; set; } = "";

    /// <summary>Height of the type in design pixels.</summary>
    public float Size { get; set; } = 46;

    /// <summary>0 starts at the object's place, 0.5 is centred on it, 1 ends there.</summary>
    public float Align { get; set; } = 0.5f;

    public Colour Edge { get; set; } = Colour.Ink;

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (Text.Length == 0) return;
        var place = Matrix3x2.CreateScale(1 / Camera.PixelsPerUnit) * Place * toDesign;
        painter.Write(Text, new TextStyle(Size, Align, Edge), place, Colour);
    }
}
