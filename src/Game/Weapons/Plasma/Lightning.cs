using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Arcs that leap from place to place. All are painted tone by tone, so that those which cross join.</summary>
public sealed class Lightning
{
    /// <summary>Units from one kink to the next, and how far a kink lies aside at most.</summary>
    private const float Step = 0.24f, Kink = 0.2f;

    /// <summary>In design pixels. What would be thinner becomes transparent instead, for it would fall apart into dots.</summary>
    private const float Thinnest = 3;

    private readonly List<Line> lines = new(128);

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
        var last = new Line(from, from, 0, 0);
        for (var i = 1; i <= count; i++)
        {
            // No two kinks are alike, and both ends are thin.
            var chance = Chance(seed + i * 0.731f);
            var part = i == count ? 1 : (i + 0.6f * (chance - 0.5f)) / count;
            var kink = i == count ? 0 : (i % 2 == 0 ? Kink : -Kink) * (1.3f * chance - 0.3f);
            var next = from + way * part + aside * (kink + 4 * bow * part * (1 - part));
            last = new Line(last.To, next, last.EndWidth, width * Math.Min(1, 0.2f + 4 * part * (1 - part)));
            lines.Add(last);
        }
    }

    /// <param name="edge">Units by which this tone is wider than the arcs, or narrower. At their thin ends it is less.</param>
    public void Paint(IPainter painter, Sprite streak, float edge, Colour colour, in Matrix3x2 toDesign)
    {
        var scale = new Vector2(toDesign.M11, toDesign.M12).Length();
        foreach (var (from, to, startWidth, endWidth) in lines)
        {
            float start = WidthOf(startWidth), end = WidthOf(endWidth), widest = Math.Max(start, end) * scale;
            if (widest <= 0)
                continue;

            // Each line reaches a little into the next one, or their corners would gape.
            var further = Vector2.Normalize(to - from) * (0.3f * Math.Min(start, end));
            painter.DrawLine(streak, Vector2.Transform(from - further, toDesign), Vector2.Transform(to + further, toDesign),
                Math.Max(start * scale, Thinnest), Math.Max(end * scale, Thinnest), colour.Faded(widest / Thinnest));
        }

        float WidthOf(float width) => Math.Max(0, width + Math.Min(edge, 1.5f * width));
    }

    /// <summary>From 0 to 1, the same in each frame.</summary>
    public static float Chance(float seed)
    {
        var mixed = MathF.Sin(seed * 12.9898f) * 43758.547f;
        return mixed - MathF.Floor(mixed);
    }

    private readonly record struct Line(Vector2 From, Vector2 To, float StartWidth, float EndWidth);
}
