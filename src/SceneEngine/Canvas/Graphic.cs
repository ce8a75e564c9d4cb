using System.Numerics;

namespace SceneEngine;

/// <summary>What a rectangle on a canvas shows: a picture or a text.</summary>
public abstract class Graphic : Script
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The colour's alpha: 0 invisible, 1 solid.</summary>
    public float Alpha
    {
        get => Colour.A / 255f;
        set => Colour = Colour.WithAlpha(value);
    }

    public CanvasRect Rect { get; private set; } = null!;

    protected internal override void Awake() => Rect = CanvasRect.Of(Host);

    /// <param name="place">Converts the rectangle's own pixels, counted from its pivot, to design pixels.</param>
    /// <param name="colour">Already faded by all groups above.</param>
    internal abstract void Paint(IPainter painter, in Matrix3x2 place, Colour colour);
}
