namespace SceneEngine;

/// <summary>
/// All sounds that play now. They follow real time, even while the game is paused, and work the
/// same without a sound device; if there is one, the program plays them on it.
/// </summary>
public sealed class Sound(Clock clock)
{
    private const float SecondsToGiveWay = 0.5f;

    /// <summary>
    /// A voice must have played this long before a new one may end it: a hundred hits in a second, each cut off by the next, would only
    /// crackle.
    /// </summary>
    private const double SecondsToBeHeard = 0.15;

    private readonly List<Voice> voices = [];

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<Voice> Voices => voices;

    /// <summary>
    /// The clips that the game has released. The program frees their samples as soon as they are silent, and renders them anew when they are
    /// played again.
    /// </summary>
    public HashSet<AudioClip> Released { get; } = [];

    /// <summary>True makes everything inaudible; all sounds play on.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Whether the window is minimised.</summary>
    internal bool IsAway { get; set; }

    internal bool IsSilent => IsMuted || IsAway;

    /// <summary>The share of their volume at which looping clips play now. It moves gradually to the lowest one a voice wants.</summary>
    internal float LoopVolume { get; private set; } = 1;

    internal Voice Start(AudioSource source, AudioClip clip)
    {
        var voice = new Voice(this, source, clip, clock.RealNow);
        var others = 0;
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (voices[i].Clip != clip || voices[i].IsOver || ++others < source.MaxVoices)
                continue;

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
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            voices[i].Tick(clock.RealNow);
            if (voices[i].IsOver)
                voices.RemoveAt(i);
            else
                loops = Math.Min(loops, voices[i].LoopsBeneath);
        }

        const float step = Clock.FrameLength / SecondsToGiveWay;
        LoopVolume += Math.Clamp(loops - LoopVolume, -step, step);
    }
}
