namespace SceneEngine;

/// <summary>One wave of a <see cref="LayeredClip"/>.</summary>
internal sealed class SoundLayer
{
    public Wave Wave { get; init; }

    /// <summary>The pitch at the start, in Hz.</summary>
    public double From { get; init; }

    public double To { get; init; }

    /// <summary>Seconds into the clip.</summary>
    public double Start { get; init; }

    /// <summary>Seconds until it is loudest. None at all would click.</summary>
    public double Attack { get; init; } = 0.002;

    public float Volume { get; init; } = 1;

    public string? Mistake(double length) =>
        !IsPitch(From) || !IsPitch(To) ? "\"from\" and \"to\" need pitches from 20 to 20000 Hz"
        : Start < 0 || Start >= length ? $"it starts at {Start} s, the sound lasts {length} s"
        : Attack <= 0 || Volume <= 0 ? "\"attack\" and \"volume\" must be above 0"
        : null;

    public void AddTo(float[] samples, float volume)
    {
        var wave = new Oscillator(Wave);
        int start = (int)(Start * AudioClip.Rate), count = samples.Length - start;
        double pitch = From, glide = Math.Pow(To / From, 1.0 / count);
        for (int i = 0; i < count; i++, pitch *= glide)
        {
            float left = 1 - (float)i / count;
            float attack = Math.Min(1, i / (float)(Attack * AudioClip.Rate));
            samples[start + i] += wave.Next(pitch) * volume * Volume * attack * left * left;
        }
    }

    private static bool IsPitch(double pitch) => pitch is >= 20 and <= 20000;
}
