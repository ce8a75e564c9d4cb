using System.Numerics;

namespace SceneEngine;

/// <param name="Length">Length of the animation in seconds.</param>
/// <param name="IsFirstRound">Whether a loop is still in its first round.</param>
/// <param name="Weight">Below 1 while the animation is fading out.</param>
internal readonly record struct TrackTime(float Time, float Length, bool Loops, bool IsFirstRound, float Weight);

/// <summary>A value of a moving part over time. The curve through the keys is smooth and never goes beyond them.</summary>
/// <remarks>
/// Before its first key the value starts from the pose that the lower tracks give the part, and after its last
/// key it returns there; in a loop the last key leads on to the first one. So documents only need the important
/// poses, and animations start and end without a jump. Two keys at the same time are an intended jump.
/// </remarks>
/// <param name="times">In ascending order, within the animation's length; two may be equal.</param>
internal sealed class KeyedValue(float[] times, Vector2[] values)
{
    public Vector2 At(in TrackTime now, Vector2 below)
    {
        var next = 0;
        while (next < times.Length && times[next] <= now.Time)
            next++;

        var before = Key(next - 2, now, below);
        var from = Key(next - 1, now, below);
        var to = Key(next, now, below);
        var after = Key(next + 1, now, below);
        var span = to.Time - from.Time;
        var value = from.Value;
        if (span > 0)
        {
            var rise = Rise(from, to);
            Vector2 start = Slope(Rise(before, from), rise) * span, end = Slope(rise, Rise(to, after)) * span;
            float t = (now.Time - from.Time) / span, t2 = t * t, t3 = t2 * t;
            value = from.Value * (2 * t3 - 3 * t2 + 1) + start * (t3 - 2 * t2 + t) + to.Value * (3 * t2 - 2 * t3) + end * (t3 - t2);
        }

        return now.Weight < 1 ? Vector2.Lerp(below, value, now.Weight) : value;
    }

    public KeyedValue Stretched(float by) => new(Array.ConvertAll(times, time => time * by), values);

    /// <summary>
    /// The key with that index. Before the first and after the last one it is the pose of the lower
    /// tracks, or in a loop the key from the round before or after.
    /// </summary>
    private (float Time, Vector2 Value) Key(int number, in TrackTime now, Vector2 below)
    {
        var count = times.Length;
        if ((uint)number < (uint)count)
            return (times[number], values[number]);

        if (!now.Loops || number < 0 && now.IsFirstRound)
            return (number < 0 ? 0 : now.Length, below);

        var rounds = (int)MathF.Floor((float)number / count);
        var key = number - rounds * count;
        return (times[key] + rounds * now.Length, values[key]);
    }

    private static Vector2 Rise((float Time, Vector2 Value) from, (float Time, Vector2 Value) to) =>
        to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : Vector2.Zero;

    /// <summary>The curve's slope at a key: 0 at a highest or lowest key, so that the curve does not overshoot.</summary>
    private static Vector2 Slope(Vector2 before, Vector2 after) => new(Slope(before.X, after.X), Slope(before.Y, after.Y));

    private static float Slope(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}
