using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

[Documentation("Audio", "Zelt", "Plays a sound or a piece of music")]
public struct PlaySoundCommand : IGlobalCommand
{
    public Guid Owner;
    public AudioClip? Clip;
    public SoundType AudioType;
    public bool IsRepeatable;
}

/// <summary>Fades out the sound that this owner started with this clip.</summary>
[Documentation("Audio", "command to stop sound")]
public struct StopSoundCommand : IGlobalCommand
{
    public Guid Owner;
    public AudioClip? Clip;
}

[Documentation("Sound", "Raise this to change Sound Settings")]
public struct UpdateSoundOptionsCommand : IGlobalCommand
{
    public bool IsSoundOn;
}

[Documentation("Audio", "Sound", "Sets how loud the music or all other sounds are")]
public struct ChangeVolumeCommand : IGlobalCommand
{
    public bool IsMusic;
    public float Volume;
}
