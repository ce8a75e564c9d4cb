namespace SceneEngine;

/// <summary>A sound that audio sources play.</summary>
public abstract class AudioClip : Asset
{
    /// <summary>Samples in a second.</summary>
    public const int Rate = 44100;

    /// <summary>In seconds.</summary>
    public abstract double Length { get; }

    /// <summary>The sound itself, one channel from -1 to 1, the same at every call. It takes a while and any thread may do it.</summary>
    public abstract float[] Render();
}
