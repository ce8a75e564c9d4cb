namespace SceneEngine;

/// <summary>Plays one clip at a time, equally loud wherever its object is. <see cref="Play"/> also works on an inactive object.</summary>
public sealed class AudioSource : Script
{
    private Voice? voice;

    /// <summary>A change takes effect with the next <see cref="Play"/>.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>From 0 to 1; a change is heard at once.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>A change takes effect with the next <see cref="Play"/>.</summary>
    public bool Loop { get; set; }

    /// <summary>True plays the clip whenever the object is shown, also each time the object comes out of a pool.</summary>
    public bool PlayWhenShown { get; set; }

    /// <summary>
    /// How many voices of this clip may sound at once, this one included. A further one ends the
    /// oldest or, when that has only just begun, is not played itself.
    /// </summary>
    public int MaxVoices { get; set; } = int.MaxValue;

    /// <summary>While this source plays, looping clips play at this share of their volume, so fanfares stand out from the music.</summary>
    public float LoopsBeneath { get; set; } = 1;

    /// <summary>False as soon as the clip is over.</summary>
    public bool IsPlaying => voice is { IsOver: false };

    /// <summary>Plays the clip from its start, even when it is playing already. Does nothing without a clip.</summary>
    public void Play()
    {
        Stop();
        if (Clip is not null)
            voice = Engine.Sound.Start(this, Clip);
    }

    public void Stop() => voice?.Stop();

    protected internal override void OnEnable()
    {
        if (PlayWhenShown)
            Play();
    }

    /// <summary>
    /// Stops loops, which would never end by themselves, and sounds that began in this very frame,
    /// as when a pool is filled. Others play on: a shot is still heard when its bullet is gone.
    /// </summary>
    protected internal override void OnDisable()
    {
        if (voice is { IsLooped: true } or { IsNew: true })
            Stop();
    }
}
