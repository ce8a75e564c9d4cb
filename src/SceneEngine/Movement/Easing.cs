using System.Numerics;

namespace SceneEngine;

public static class Easing
{
    /// <summary>How much of the way is done after that part of the time, both from 0 to 1.</summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0)
            return 0;

        if (time >= 1)
            return 1;

        if (ease == Ease.Linear)
            return time;

        if (ease == Ease.Unset)
            ease = Ease.OutQuad;
        if (ease == Ease.Flash)
            return Flash(time);

        // All other eases come in groups of three: in, out and both.
        var kind = (ease - (ease < Ease.Flash ? Ease.InSine : Ease.InFlash)) % 3;
        var shape = ease - kind;
        return kind switch
        {
            0 => In(shape, time),
            1 => 1 - In(shape, 1 - time),
            _ => time < 0.5f ? In(shape, time * 2) / 2 : 1 - In(shape, 2 - time * 2) / 2,
        };
    }

    /// <summary>Approximates the ease by straight lines too short to be noticed.</summary>
    internal static Curve ToCurve(this Ease ease)
    {
        const int steps = 32;
        return new Curve([.. Enumerable.Range(0, steps + 1).Select(step => new Vector2(step, 0) / steps)
            .Select(key => key with { Y = ease.At(key.X) })]);
    }

    private static float In(Ease shape, float time)
    {
        const float overshoot = 1.70158f; // overshoots by a tenth of the way
        return shape switch
        {
            Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
            Ease.InQuad => time * time,
            Ease.InCubic => time * time * time,
            Ease.InQuart => MathF.Pow(time, 4),
            Ease.InQuint => MathF.Pow(time, 5),
            Ease.InExpo => (MathF.Pow(2, 10 * time) - 1) / 1023,
            Ease.InCirc => 1 - MathF.Sqrt(1 - time * time),
            Ease.InElastic => -MathF.Pow(2, 10 * (time - 1)) * MathF.Sin((time - 1.075f) * MathF.Tau / 0.3f),
            Ease.InBack => time * time * ((overshoot + 1) * time - overshoot),
            Ease.InFlash => time * Flash(time),
            _ => Bounce(time),
        };
    }

    private static float Flash(float time) => 1 - MathF.Abs(1 - time * 3 % 2);

    /// <summary>Four arcs, each twice as long as the one before it; the last one ends at its highest point.</summary>
    private static float Bounce(float time)
    {
        float left = (1 - time) * 2.75f, middle = 0, height = 0;
        if (left >= 2.5f)
            (middle, height) = (2.625f, 0.984375f);
        else if (left >= 2)
            (middle, height) = (2.25f, 0.9375f);
        else if (left >= 1)
            (middle, height) = (1.5f, 0.75f);
        return 1 - (left - middle) * (left - middle) - height;
    }
}
