namespace SceneEngine;

/// <summary>A clip that sounds now.</summary>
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

    /// <summary>What is to be heard of it now, from 0 to 1.</summary>
    public float Loudness => sound.IsSilent || source.Mute ? 0 : Math.Clamp(source.Volume, 0, 1) * (IsLooped ? sound.LoopVolume : 1);

    /// <summary>It was ended before its time, and should die away at once.</summary>
    public bool IsStopped { get; private set; }

    /// <summary>It was stopped or has come to its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Set by the program when it begins to make the voice heard.</summary>
    public bool IsHeard { get; set; }

    /// <summary>What it leaves of the volume of loops.</summary>
    internal float LoopsBeneath => source.LoopsBeneath;

    /// <summary>When it began, in real time.</summary>
    internal double Start { get; }

    /// <summary>It began in this frame.</summary>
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
