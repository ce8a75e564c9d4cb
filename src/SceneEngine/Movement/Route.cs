using System.Numerics;

namespace SceneEngine;

/// <summary>A path through points, followed at constant speed.</summary>
internal sealed class Route
{
    private const int StepsPerCurve = 10;

    private readonly List<Vector3> points = [];
    private readonly List<float> lengths = [];

    public Route(IReadOnlyList<Vector3> points, PathType type)
    {
        if (points.Count == 0)
            throw new ArgumentException("A way needs at least one point.", nameof(points));

        Add(points[0]);
        for (var i = 1; i < points.Count; i++)
        {
            if (type == PathType.CubicBezier)
                for (var step = 1; step < StepsPerCurve; step++)
                    Add(Between(points, i - 1, (float)step / StepsPerCurve));
            Add(points[i]);
        }
    }

    /// <param name="way">0 is the start and 1 the end; beyond them the path continues with copies of itself.</param>
    public Vector3 At(float way)
    {
        var rounds = way is >= 0 and <= 1 ? 0 : MathF.Floor(way);
        var added = (points[^1] - points[0]) * rounds;
        var length = (way - rounds) * lengths[^1];
        for (var i = 1; i < points.Count; i++)
        {
            if (length > lengths[i])
                continue;

            var piece = lengths[i] - lengths[i - 1];
            return added + (piece > 0 ? Vector3.Lerp(points[i - 1], points[i], (length - lengths[i - 1]) / piece) : points[i]);
        }

        return added + points[^1];
    }

    private void Add(Vector3 point)
    {
        lengths.Add(points.Count > 0 ? lengths[^1] + Vector3.Distance(points[^1], point) : 0);
        points.Add(point);
    }

    /// <summary>
    /// A place on the curve between two neighbouring points. At each point the curve is parallel to the line between the points before and
    /// after.
    /// </summary>
    private static Vector3 Between(IReadOnlyList<Vector3> points, int start, float part)
    {
        Vector3 from = points[start], to = points[start + 1];
        var leave = from + (to - points[Math.Max(start - 1, 0)]) / 6;
        var arrive = to - (points[Math.Min(start + 2, points.Count - 1)] - from) / 6;
        var middle = Vector3.Lerp(leave, arrive, part);
        var first = Vector3.Lerp(Vector3.Lerp(from, leave, part), middle, part);
        var second = Vector3.Lerp(middle, Vector3.Lerp(arrive, to, part), part);
        return Vector3.Lerp(first, second, part);
    }
}
