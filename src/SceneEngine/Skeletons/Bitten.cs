using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Paints what is left of a ruin whose near end has broken off. On the road a low step of it lies ahead, and the higher it is, the farther
/// away it begins: nothing stands above who rolls over it. Its top has come down as well, for it would hang in the air.
/// </summary>
internal static class Bitten
{
    /// <summary>No ruin reaches so far, in units.</summary>
    public const float Far = 1000;

    private const float Unit = Camera.PixelsPerUnit / Sprite.WorldScale;

    /// <summary>The broken edge from below, in units from where it begins on the road, along what is left, and round everything behind it.</summary>
    private static readonly Vector2[] Outline =
    [
        new(0, -2), new(0, 0.06f), new(0.1f, 0.2f), new(0.06f, 0.3f), new(0.3f, 0.4f), new(0.42f, 0.36f), new(0.66f, 0.52f), new(0.8f, 0.46f),
        new(1.1f, 0.64f), new(1.36f, 0.62f), new(1.5f, 0.98f), new(1.68f, 1), new(1.74f, 1.32f), new(2, 1.36f), new(2.16f, 1.6f),
        new(2.44f, 1.54f), new(2.7f, 1.74f), new(3.1f, 1.6f), new(3.4f, 1.78f), new(3.8f, 1.66f), new(12, 1.7f), new(12, -2),
    ];

    /// <summary>From here, all of the outline can be seen.</summary>
    private static readonly Vector2 Middle = new(8, 0);

    /// <summary>How far each layer reaches beyond the edge, in the drawing's units: along it runs a line of ink with soft borders.</summary>
    private static readonly (float Grow, Colour Colour)[] Layers =
    [
        (7.6f, Breakage.Edge with { A = 85 }), (7, Breakage.Edge with { A = 170 }), (6.4f, Breakage.Edge),
        (0.6f, Colour.White with { A = 128 }), (0, Colour.White),
    ];

    /// <param name="joint">Converts the part's own units to design pixels.</param>
    /// <param name="foot">Where the ruin stands, in its drawing's units.</param>
    /// <param name="place">Converts those to design pixels.</param>
    /// <param name="gone">Where the edge begins on the road, in units from there.</param>
    public static void Paint(
        IPainter painter, Sprite picture, int part, in Matrix3x2 joint, Vector2 foot, in Matrix3x2 place, float gone, Colour colour)
    {
        if (!Matrix3x2.Invert(joint, out var toPart))
            return;

        toPart = place * toPart;
        Span<Vector2> outline = stackalloc Vector2[Outline.Length];
        foreach (var (grow, layer) in Layers)
        {
            for (var i = 0; i < outline.Length; i++)
                outline[i] = Place(Outline[i], grow, toPart);
            painter.Draw(picture, part, Place(Middle, 0, toPart), outline, joint, layer * colour);
        }

        Vector2 Place(Vector2 point, float grow, in Matrix3x2 toPart) =>
            Vector2.Transform(foot + new Vector2((gone + point.X) * Unit - grow, -point.Y * Unit - grow / 2), toPart);
    }
}
