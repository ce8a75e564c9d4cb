using System.Numerics;

namespace SceneEngine;

/// <summary>A value over time: straight lines between the keys, and constant before the first and after the last one.</summary>
public sealed class Curve
{
    private readonly Vector2[] keys;

    /// <param name="keys">Time in X, value in Y, in the order of time.</param>
    public Curve(params Vector2[] keys)
    {
        if (keys.Length == 0)
            throw new ArgumentException("A curve needs at least one key.", nameof(keys));

        for (var i = 1; i < keys.Length; i++)
            if (keys[i].X < keys[i - 1].X)
                throw new ArgumentException($"Key {i} of the curve lies before key {i - 1}.", nameof(keys));

        this.keys = keys;
    }

    public float At(float time)
    {
        if (time <= keys[0].X)
            return keys[0].Y;

        for (var i = 1; i < keys.Length; i++)
        {
            var (a, b) = (keys[i - 1], keys[i]);
            if (time < b.X)
                return a.Y + (b.Y - a.Y) * (time - a.X) / (b.X - a.X);
        }

        return keys[^1].Y;
    }
}
