using Components;
using ZeltFramework.Core;

namespace ZeltFramework.Serialize;

public struct SoundVolumeComponentJSONResolver : IJSONResolver<SoundVolumeComponent, SoundVolumeComponentJSONResolver>
{
    public required bool IsSoundOn;

    public static SoundVolumeComponentJSONResolver In(SoundVolumeComponent data) => new() { IsSoundOn = data.IsSoundOn };

    public readonly void Out(ref SoundVolumeComponent data) => data.IsSoundOn = IsSoundOn;
}
