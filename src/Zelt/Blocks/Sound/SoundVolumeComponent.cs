using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

/// <remarks>New sounds only start while the sound is on.</remarks>
[Documentation("Audio", "Sound", "The player's sound settings")]
[JSONZeltSerialize]
public sealed class SoundVolumeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public float MusicVolume = 0.6f;
    public float SoundVolume = 1;
    [Field(0)] public bool IsSoundOn;
}
