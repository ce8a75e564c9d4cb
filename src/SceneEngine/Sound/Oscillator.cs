namespace SceneEngine;

public enum Wave { Sine, Square, Triangle, Noise }

/// <summary>Computes one wave, sample by sample, from -1 to 1. Its noise is the same every time.</summary>
internal struct Oscillator(Wave wave, int rate)
{
    private const int Steps = 1 << 14;
    private const uint FirstChance = 2463534242;

    private static readonly float[][] Cycles =
    [
        Cycle(MathF.Sin),
        // A square wave with rounded edges: sharp ones hurt the ear after a while.
        Cycle(static angle => MathF.Tanh(3 * MathF.Sin(angle)) / MathF.Tanh(3)),
        Cycle(static angle => MathF.Asin(MathF.Sin(angle)) / (MathF.PI / 2)),
    ];

    private double turn, pitch;
    private uint chance = FirstChance;
    private float open, gain, soft, softer;

    /// <param name="pitch">In Hz. Noise keeps only what lies below this pitch.</param>
    public float Next(double pitch)
    {
        if (wave == Wave.Noise)
            return NextNoise(pitch);

        turn += pitch / rate;
        turn -= (int)turn;
        return Cycles[(int)wave][(int)(turn * Steps)];
    }

    /// <summary>Starts the noise from its beginning again.</summary>
    public void RepeatNoise() => chance = FirstChance;

    private float NextNoise(double pitch)
    {
        if (pitch != this.pitch)
        {
            this.pitch = pitch;
            var closed = MathF.Exp(-MathF.Tau * (float)pitch / rate);
            open = 1 - closed;
            // Makes the remaining noise equally loud at every pitch.
            var rest = 1 - closed * closed;
            gain = MathF.Sqrt(rest * rest * rest / (1 + closed * closed)) / (open * open);
        }

        chance ^= chance << 13;
        chance ^= chance >> 17;
        chance ^= chance << 5;
        soft += open * (chance / (float)uint.MaxValue * 2 - 1 - soft);
        softer += open * (soft - softer);
        return MathF.Tanh(softer * gain);
    }

    private static float[] Cycle(Func<float, float> shape)
    {
        var cycle = new float[Steps];
        for (var i = 0; i < Steps; i++)
            cycle[i] = shape(i * MathF.Tau / Steps);
        return cycle;
    }
}
