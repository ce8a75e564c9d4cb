using System.Numerics;

namespace SceneEngine;

/// <summary>
/// What an animation breaks a figure into: blocks of its own picture, which crack apart, topple and come to lie on the ground.
/// </summary>
/// <param name="Time">When the cracks open. A moment later the blocks fall.</param>
/// <param name="End">When the blocks are gone: from then on, parts that stay whole show what is left.</param>
/// <param name="Whole">For each part, whether it stays whole. Such parts lie before the blocks, and move as the animation says.</param>
/// <param name="Blocks">Those that lie behind come first.</param>
internal sealed record Breakage(float Time, float End, bool[] Whole, Block[] Blocks)
{
    /// <summary>Seconds in which the cracks open, and by which part of their distance from the figure's middle the blocks part.</summary>
    private const float Opening = 0.3f, Gap = 0.035f;

    /// <summary>In units a second and second.</summary>
    private const float Gravity = 17;

    /// <summary>The least seconds of a fall: what stood on the ground still has to tip over.</summary>
    private const float Shortest = 0.36f;

    private const float BounceHeight = 0.13f, BounceDuration = 0.2f, BounceAngle = 4;

    /// <summary>A row of big stones: where the figure's middle cracks, the sides of a block are no straight lines.</summary>
    private const float Row = 80, Tooth = 13;

    /// <summary>It tints the figure's own colours. On those of most walls, it becomes ink.</summary>
    private static readonly Colour Edge = new(0x50, 0x38, 0x56);

    /// <summary>
    /// A block is painted in layers: below, a dark one that is larger is seen along the broken edges, a little narrower than the ink that
    /// it crosses, and nowhere beyond the figure's own outline. The thinner outermost ones make the edges soft.
    /// </summary>
    private static readonly (float Grow, Colour Colour)[] Layers =
    [
        (7.6f, Edge with { A = 85 }), (7, Edge with { A = 170 }), (6.4f, Edge), (0.6f, Colour.White with { A = 128 }), (0, Colour.White),
    ];

    private const float Unit = Camera.PixelsPerUnit / Sprite.WorldScale;

    /// <summary>How the block is moved from where it was drawn, in the drawing's units.</summary>
    /// <param name="time">Seconds since the animation began.</param>
    public Matrix3x2 Move(in Block block, float time, Sprite figure)
    {
        var start = block.Middle;
        var middle = figure.BoxStart + figure.BoxSize / 2;
        var open = (start - middle) * new Vector2(Gap, Gap / 2) * Math.Clamp((time - Time) / Opening, 0, 1);
        var end = EndOf(block, figure);
        var duration = Duration(start, end);
        var falling = time - Time - Opening;
        var part = Math.Clamp(falling / duration, 0, 1);
        var bounce = Math.Clamp((falling - duration) / BounceDuration, 0, 1);
        bounce = 4 * bounce * (1 - bounce);
        var way = open * (1 - part) + (end - start) * new Vector2(part, part * part) - new Vector2(0, bounce * BounceHeight * Unit);
        var angle = block.Angle * part + MathF.CopySign(BounceAngle, block.Angle) * bounce;
        return Matrix3x2.CreateRotation(-angle * (MathF.PI / 180), start) * Matrix3x2.CreateTranslation(way);
    }

    /// <summary>Paints a block from those parts that are broken and seen.</summary>
    public void Paint(IPainter painter, in Block block, Sprite figure, PartPose[] poses, Matrix3x2[] joints, in Matrix3x2 move, Colour colour)
    {
        foreach (var (grow, layer) in Layers)
            for (var i = 0; i < Whole.Length; i++)
                if (!Whole[i] && poses[i].Scale != Vector2.Zero)
                    Paint(painter, block.Inside, new Vector2(grow), figure, i, joints[i] * move, layer * colour);
    }

    private static void Paint(IPainter painter, in Area inside, Vector2 grow, Sprite drawing, int part, in Matrix3x2 place, Colour colour)
    {
        var (min, max) = (inside.Min, inside.Max);
        var rows = Math.Max(2, (int)MathF.Round(inside.Size.Y / Row));
        var height = inside.Size.Y / rows;
        for (var row = 0; row < rows; row++)
        {
            var side = row % 2 == 0 ? Tooth : -Tooth;
            var start = new Vector2(min.X + (IsCrack(min.X, drawing) ? side : 0), min.Y + row * height);
            var end = new Vector2(max.X + (IsCrack(max.X, drawing) ? side : 0), start.Y + height);
            painter.Draw(drawing, part, new Area(start - grow, end + grow), place, colour);
        }
    }

    /// <summary>Whether a block's side is near the figure's middle. The others are its walls.</summary>
    private static bool IsCrack(float side, Sprite figure) => MathF.Abs(side - figure.BoxStart.X - figure.BoxSize.X / 2) < figure.BoxSize.X / 6;

    /// <summary>How far a block has fallen, from 0 to 1.</summary>
    public float Fallen(in Block block, float time, Sprite figure) =>
        Math.Clamp((time - Time - Opening) / Duration(block.Middle, EndOf(block, figure)), 0, 1);

    private static float Duration(Vector2 start, Vector2 end) =>
        Math.Max(Shortest, MathF.Sqrt(2 * Math.Max(0, end.Y - start.Y) / Unit / Gravity));

    /// <summary>Where the block's middle comes to lie.</summary>
    private static Vector2 EndOf(in Block block, Sprite figure)
    {
        var (sin, cos) = MathF.SinCos(block.Angle * (MathF.PI / 180));
        var size = block.Inside.Size;
        var height = (size.X * MathF.Abs(sin) + size.Y * MathF.Abs(cos)) / 2;
        return new Vector2(figure.Pivot.X + block.Place.X * Unit, figure.Pivot.Y - block.Place.Y * Unit - height);
    }
}

/// <param name="Inside">What it is cut from, in the drawing's units.</param>
/// <param name="Place">Where its middle and its lowest corner come to lie, in units from the figure's pivot, y up.</param>
/// <param name="Angle">By how many degrees it has turned then, counter-clockwise.</param>
internal readonly record struct Block(Area Inside, Vector2 Place, float Angle)
{
    public Vector2 Middle => (Inside.Min + Inside.Max) / 2;
}
