using System.Numerics;

namespace SceneEngine;

/// <summary>A straight line between two points of the world.</summary>
public sealed class LineRenderer : Renderer
{
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }

    /// <summary>World units.</summary>
    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;

    public override void Paint(IPainter painter, in Matrix3x2 toDesign) { }
}
