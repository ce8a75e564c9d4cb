namespace SceneEngine;

/// <summary>Plays one clip at a time. Where it stands does not matter, nor whether its object is active.</summary>
public sealed class AudioSource : Script
{
    private Voice? voice;

    /// <summary>A change holds from the next play on.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>From 0 to 1, heard at once.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>A change holds from the next play on.</summary>
    public bool Loop { get; set; }

    /// <summary>Silences the source, which plays on.</summary>
    public bool Mute { get; set; }

    /// <summary>Plays whenever its object is shown, also each time when it comes out of a pool.</summary>
    public bool PlayWhenShown { get; set; }

    /// <summary>
    /// So many voices of this clip may sound at once, this one included. One more ends the oldest, or is not heard when that has only just
    /// begun.
    /// </summary>
    public int MaxVoices { get; set; } = int.MaxValue;

    /// <summary>How much of their volume loops keep while this plays. A fanfare wants to be heard above the music.</summary>
    public float LoopsBeneath { get; set; } = 1;

    /// <summary>False again when the clip is over.</summary>
    public bool IsPlaying => voice is { IsOver: false };

    /// <summary>From the start, also when it plays already. Without a clip nothing happens.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null) voice = Engine.Sound.Start(this, Clip);
    }

    public void Stop() => voice?.Stop();

    protected internal override void OnEnable()
    {
        if (PlayWhenShown) Play();
    }

    /// <summary>
    /// A shot rings out when its bullet is gone already, a loop would never end by itself. Whatever is hidden in the frame in
    /// which it was shown, as when a pool is filled, is not to be heard at all.
    /// </summary>
    protected internal override void OnDisable()
    {
        if (voice is { IsLooped: true } or { IsNew: true }) Stop();
    }
}
