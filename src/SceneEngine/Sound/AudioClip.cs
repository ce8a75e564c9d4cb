namespace SceneEngine;

/// <summary>A sound that audio sources play.</summary>
public abstract class AudioClip : Asset
{
    public const int FullRate = 44100;

    /// <summary>Samples in a second.</summary>
    public virtual int Rate => FullRate;

    /// <summary>In seconds.</summary>
    public abstract double Length { get; }

    /// <summary>
    /// So many semitones higher or lower it may be each time when it is heard: the thousandth shot tires nobody then.
    /// </summary>
    public virtual float Variety => 0;

    /// <summary>The sound itself, one channel from -1 to 1, the same at every call. It takes a while and any thread may do it.</summary>
    public abstract float[] Render();
}
