using System.Numerics;

namespace SceneEngine;

/// <summary>A straight line between two points of the world, independent of its object's place.</summary>
public sealed class LineRenderer : Renderer
{
    /// <summary>The drawing that is stretched from the first point to the second.</summary>
    public Sprite? Sprite { get; set; }

    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    /// <summary>In world units.</summary>
    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    public override Bounds Bounds => new Bounds(From, Vector3.Zero).With(To);

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (Sprite is null)
            return;

        painter.DrawLine(Sprite, Vector2.Transform(From.AsVector2(), toDesign), Vector2.Transform(To.AsVector2(), toDesign),
            StartWidth * Camera.PixelsPerUnit, EndWidth * Camera.PixelsPerUnit, Colour);
    }
}
