namespace SceneEngine;

/// <summary>
/// All that sounds now. It goes by real time, also while the game is paused, and is the same without a sound device; where
/// there is one, the program makes it heard.
/// </summary>
public sealed class Sound(Clock clock)
{
    private const float SecondsToGiveWay = 0.5f;

    /// <summary>A voice that is ended sooner is no sound but a crackle: a hundred hits in a second would be nothing else.</summary>
    private const double SecondsToBeHeard = 0.15;

    private readonly List<Voice> voices = [];

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>Silences everything, which plays on unheard.</summary>
    public bool IsMuted { get; set; }

    /// <summary>The window is minimised.</summary>
    internal bool IsAway { get; set; }

    internal bool IsSilent => IsMuted || IsAway;

    /// <summary>Loops give way to some sounds, softly: the part of their volume that is left to them now.</summary>
    internal float LoopVolume { get; private set; } = 1;

    internal Voice Start(AudioSource source, AudioClip clip)
    {
        var voice = new Voice(this, source, clip, clock.RealNow);
        int others = 0;
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Clip != clip || voices[i].IsOver || ++others < source.MaxVoices) continue;
            if (clock.RealNow - voices[i].Start < SecondsToBeHeard)
            {
                voice.Stop();
                return voice;
            }
            voices[i].Stop();
        }
        voices.Add(voice);
        return voice;
    }

    internal void Tick()
    {
        float loops = 1;
        for (int i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].Tick(clock.RealNow);
            if (voices[i].IsOver) voices.RemoveAt(i);
            else loops = Math.Min(loops, voices[i].LoopsBeneath);
        }
        const float step = Clock.FrameLength / SecondsToGiveWay;
        LoopVolume += Math.Clamp(loops - LoopVolume, -step, step);
    }
}
