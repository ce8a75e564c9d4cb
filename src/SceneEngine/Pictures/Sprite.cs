using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A drawing as the game knows it: its measured box, the point it is placed by, and the parts that move.
/// The pixels are the window's business; nothing here needs them.
/// </summary>
/// <remarks>
/// All places are in the drawing's own units, y down. Things of the world are drawn at 4/3 of their size (133.3 units
/// to a world unit, so that ink keeps one weight), interface pictures one unit to a design pixel.
/// </remarks>
public sealed class Sprite : Asset
{
    public const float WorldScale = 0.75f;

    /// <summary>Place among all drawings of the catalogue, for whoever keeps pixels beside it.</summary>
    public required int Index { get; init; }

    public required string File { get; init; }

    /// <summary>What the game measures, stacks and places by. Ink may reach beyond it.</summary>
    public required Vector2 BoxStart { get; init; }
    public required Vector2 BoxSize { get; init; }

    public required Vector2 Pivot { get; init; }

    /// <summary>Design pixels to one unit of the drawing.</summary>
    public required float Scale { get; init; }

    /// <summary>What stays as it is at each side when a widget stretches the drawing.</summary>
    public Border Border { get; init; }

    /// <summary>The parts that move, in drawing order; empty when the drawing is one piece.</summary>
    public required IReadOnlyList<SpritePart> Parts { get; init; }

    /// <summary>Width and height in world units.</summary>
    public Vector2 Size => BoxSize * Scale / Camera.PixelsPerUnit;

    /// <summary>The box's bottom left corner in world units, seen from the pivot.</summary>
    public Vector2 Corner =>
        new Vector2(BoxStart.X - Pivot.X, Pivot.Y - BoxStart.Y - BoxSize.Y) * Scale / Camera.PixelsPerUnit;

    /// <summary>Takes the drawing's own units to world units around the pivot, y up.</summary>
    public Matrix3x2 ToUnits
    {
        get
        {
            float s = Scale / Camera.PixelsPerUnit;
            return new Matrix3x2(s, 0, 0, -s, -Pivot.X * s, Pivot.Y * s);
        }
    }
}

/// <summary>Widths in the drawing's units.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom);

/// <param name="Pivot">The joint, in the drawing's units.</param>
/// <param name="Parent">Index of the part that it moves along with; -1 for none.</param>
public sealed record SpritePart(string Name, Vector2 Pivot, int Parent);
