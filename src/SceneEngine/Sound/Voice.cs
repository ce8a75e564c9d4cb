namespace SceneEngine;

/// <summary>A clip that is playing.</summary>
public sealed class Voice
{
    private readonly Sound sound;
    private readonly AudioSource source;
    private readonly double end;

    internal Voice(Sound sound, AudioSource source, AudioClip clip, double now)
    {
        (this.sound, this.source, Clip, IsLooped, Start) = (sound, source, clip, source.Loop, now);
        end = IsLooped ? double.PositiveInfinity : now + clip.Length;
    }

    public AudioClip Clip { get; }
    public bool IsLooped { get; }

    /// <summary>How loud the voice is at the moment, from 0 to 1.</summary>
    public float Loudness => sound.IsSilent ? 0 : Math.Clamp(source.Volume, 0, 1) * (IsLooped ? sound.LoopVolume : 1);

    /// <summary>The voice was ended before its time and should fall silent at once.</summary>
    public bool IsStopped { get; private set; }

    /// <summary>The voice was stopped or has come to its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Set by the program once it plays the voice on the sound device.</summary>
    public bool IsHeard { get; set; }

    /// <summary>While this voice sounds, looping clips play at this share of their volume.</summary>
    internal float LoopsBeneath => source.LoopsBeneath;

    /// <summary>The real time at which the voice began.</summary>
    internal double Start { get; }

    /// <summary>Whether the voice began in this frame.</summary>
    internal bool IsNew { get; private set; } = true;

    internal void Stop()
    {
        IsStopped |= !IsOver;
        IsOver = true;
    }

    internal void Tick(double now)
    {
        IsNew = false;
        IsOver |= now >= end;
    }
}
