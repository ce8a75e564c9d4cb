using ZeltFramework.Core;

namespace Components;

/// <summary>What the player wants to hear. New sounds start only while the sound is on.</summary>
public sealed class SoundVolumeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public float MusicVolume = 0.6f;
    public float SoundVolume = 1;
    public bool IsSoundOn;
}
