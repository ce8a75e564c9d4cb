using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Arcs that leap from place to place. All are painted tone by tone, so that those which cross join.</summary>
public sealed class Lightning
{
    /// <summary>Units from one kink to the next, and how far a kink lies aside at most.</summary>
    private const float Step = 0.24f, Kink = 0.17f;

    /// <summary>How much wider than its white heart an arc is.</summary>
    private const float Glow = 2.6f;

    private readonly List<(Vector2 From, Vector2 To, float Width)> lines = new(128);

    public void Clear() => lines.Clear();

    /// <param name="seed">The same one gives the same arc.</param>
    /// <param name="bow">How far its middle lies to the left of the straight way.</param>
    public void Leap(Vector2 from, Vector2 to, float width, float seed, float bow = 0)
    {
        var way = to - from;
        var length = way.Length();
        if (length < Step / 2)
            return;

        var aside = new Vector2(-way.Y, way.X) / length;
        var count = Math.Max(2, (int)MathF.Round(length / Step));
        var last = from;
        for (var i = 1; i <= count; i++)
        {
            var part = (float)i / count;
            var kink = i == count ? 0 : (i % 2 == 0 ? Kink : -Kink) * (1.3f * Chance(seed + i * 0.731f) - 0.3f);
            var next = from + way * part + aside * (kink + 4 * bow * part * (1 - part));
            lines.Add((last, next, width * (1 - 0.5f * part)));
            last = next;
        }
    }

    public void Paint(IPainter painter, Sprite streak, Colour glow, Colour heart, in Matrix3x2 toDesign)
    {
        PaintAll(painter, streak, Glow, glow, toDesign);
        PaintAll(painter, streak, 1, heart, toDesign);
    }

    private void PaintAll(IPainter painter, Sprite streak, float part, Colour colour, in Matrix3x2 toDesign)
    {
        var scale = new Vector2(toDesign.M11, toDesign.M12).Length();
        foreach (var (from, to, width) in lines)
        {
            // Each line reaches a little into the next one, or their corners would gape.
            var end = Vector2.Normalize(to - from) * (width * part * 0.3f);
            var thickness = width * part * scale;
            painter.DrawLine(streak, Vector2.Transform(from - end, toDesign), Vector2.Transform(to + end, toDesign), thickness, thickness, colour);
        }
    }

    /// <summary>From 0 to 1, the same in each frame.</summary>
    public static float Chance(float seed)
    {
        var mixed = MathF.Sin(seed * 12.9898f) * 43758.547f;
        return mixed - MathF.Floor(mixed);
    }
}
