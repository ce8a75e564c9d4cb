using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a drawing of parts, each turned and moved about its joint and carried along by its parent.</summary>
public sealed class FigureRenderer : Renderer
{
    private Sprite? _sprite;
    private PartPose[] _poses = [];
    private Matrix3x2[] _joints = [];

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            _sprite = value;
            int count = value?.Parts.Count ?? 0;
            _poses = new PartPose[count];
            _joints = new Matrix3x2[count];
            Rest();
        }
    }

    /// <summary>How each part stands, in the order of the drawing's parts. Written by whoever animates the figure.</summary>
    public Span<PartPose> Poses => _poses;

    /// <summary>Place of the part among the poses; -1 when the drawing has none of that name.</summary>
    public int PartIndex(string name)
    {
        for (int i = 0; i < _poses.Length; i++)
            if (_sprite!.Parts[i].Name == name) return i;
        return -1;
    }

    /// <summary>Puts every part back to where it was drawn.</summary>
    public void Rest() => Array.Fill(_poses, PartPose.AtRest);

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (_sprite is null) return;
        var place = _sprite.ToUnits * Place * toDesign;
        var parts = _sprite.Parts;
        // Parents may stand behind their children in the drawing, so joints are worked out before anything is drawn.
        for (int i = 0; i < _joints.Length; i++) _joints[i] = default;
        for (int i = 0; i < _joints.Length; i++) Joint(i, place, parts);
        for (int i = 0; i < _joints.Length; i++) painter.Draw(_sprite, i, _joints[i], Colour, Flash);
    }

    private Matrix3x2 Joint(int i, in Matrix3x2 place, IReadOnlyList<SpritePart> parts)
    {
        if (_joints[i] != default) return _joints[i];
        var part = parts[i];
        return _joints[i] = _poses[i].About(part.Pivot) * (part.Parent < 0 ? place : Joint(part.Parent, place, parts));
    }
}

/// <param name="Angle">Degrees, counter-clockwise.</param>
/// <param name="Move">World units, y up.</param>
public record struct PartPose(float Angle, Vector2 Move, Vector2 Scale)
{
    public static readonly PartPose AtRest = new(0, Vector2.Zero, Vector2.One);

    /// <summary>The movement in the drawing's units, where y points down.</summary>
    internal readonly Matrix3x2 About(Vector2 pivot)
    {
        const float unit = Camera.PixelsPerUnit / Sprite.WorldScale;
        var (sin, cos) = MathF.SinCos(-Angle * (MathF.PI / 180));
        float a = cos * Scale.X, b = sin * Scale.X, c = -sin * Scale.Y, d = cos * Scale.Y;
        return new Matrix3x2(a, b, c, d,
            pivot.X - pivot.X * a - pivot.Y * c + Move.X * unit,
            pivot.Y - pivot.X * b - pivot.Y * d - Move.Y * unit);
    }
}
