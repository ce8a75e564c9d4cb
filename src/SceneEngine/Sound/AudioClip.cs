namespace SceneEngine;

/// <summary>A sound that audio sources play.</summary>
public abstract class AudioClip : Asset
{
    public const int FullRate = 44100;

    /// <summary>Samples per second.</summary>
    public virtual int Rate => FullRate;

    /// <summary>In seconds.</summary>
    public abstract double Length { get; }

    /// <summary>
    /// How many semitones the sound may randomly be played higher or lower, so that the thousandth shot does not tire the ear.
    /// </summary>
    public virtual float Variety => 0;

    /// <summary>
    /// Computes the samples, one channel from -1 to 1, the same at every call. It takes a while and may be called on any thread.
    /// </summary>
    public abstract float[] Render();

    public override void Load(GameEngine engine) => engine.Sound.Released.Remove(this);

    public override void Release(GameEngine engine) => engine.Sound.Released.Add(this);
}
