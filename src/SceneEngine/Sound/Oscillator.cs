namespace SceneEngine;

public enum Wave { Sine, Square, Triangle, Noise }

/// <summary>Makes one wave, sample by sample, from -1 to 1. Its noise is the same every time.</summary>
internal struct Oscillator(Wave wave)
{
    private const int Steps = 1 << 14;

    private static readonly float[][] Cycles =
    [
        Cycle(MathF.Sin),
        // Round shoulders: sharp ones hurt the ear after a while.
        Cycle(static angle => MathF.Tanh(3 * MathF.Sin(angle)) / MathF.Tanh(3)),
        Cycle(static angle => MathF.Asin(MathF.Sin(angle)) / (MathF.PI / 2)),
    ];

    private double _turn, _pitch;
    private uint _chance = 2463534242;
    private float _open, _gain, _soft, _softer;

    /// <param name="pitch">In Hz. Of noise it lets pass what lies below.</param>
    public float Next(double pitch)
    {
        if (wave == Wave.Noise) return NextNoise(pitch);
        _turn += pitch * (1.0 / AudioClip.Rate);
        _turn -= (int)_turn;
        return Cycles[(int)wave][(int)(_turn * Steps)];
    }

    private float NextNoise(double pitch)
    {
        if (pitch != _pitch)
        {
            _pitch = pitch;
            float closed = MathF.Exp(-MathF.Tau * (float)pitch / AudioClip.Rate);
            _open = 1 - closed;
            // What passes is as loud at every pitch.
            float rest = 1 - closed * closed;
            _gain = MathF.Sqrt(rest * rest * rest / (1 + closed * closed)) / (_open * _open);
        }
        _chance ^= _chance << 13;
        _chance ^= _chance >> 17;
        _chance ^= _chance << 5;
        _soft += _open * (_chance / (float)uint.MaxValue * 2 - 1 - _soft);
        _softer += _open * (_soft - _softer);
        return MathF.Tanh(_softer * _gain);
    }

    private static float[] Cycle(Func<float, float> shape)
    {
        var cycle = new float[Steps];
        for (int i = 0; i < Steps; i++) cycle[i] = shape(i * MathF.Tau / Steps);
        return cycle;
    }
}
