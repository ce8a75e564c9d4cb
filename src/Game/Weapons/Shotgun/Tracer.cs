using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>A pellet with a line of light behind it, which grows out of the muzzle.</summary>
public sealed class Tracer : Renderer
{
    /// <summary>In units.</summary>
    private const float Longest = 1.7f, Shortest = 0.1f, Width = 0.18f;

    [Stored] private Sprite pellet = null!, line = null!;

    private Vector2? start;

    protected override void LateUpdate() => start ??= Host.Position.AsVector2();

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        var place = Host.Position.AsVector2();
        var ahead = Host.Right.AsVector2();
        var rear = place - ahead * Math.Clamp(Vector2.Distance(start ?? place, place), Shortest, Longest);
        painter.DrawLine(line, Vector2.Transform(rear, toDesign), Vector2.Transform(place, toDesign),
            Width * Camera.PixelsPerUnit, Width * Camera.PixelsPerUnit, Colour);
        painter.Draw(pellet, 0, pellet.ToUnits * Matrix3x2.CreateRotation(MathF.Atan2(ahead.Y, ahead.X))
            * Matrix3x2.CreateTranslation(place) * toDesign, Colour);
    }
}
