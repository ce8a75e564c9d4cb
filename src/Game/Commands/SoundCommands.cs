using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Commands;

public struct PlaySoundCommand : IGlobalCommand
{
    public Guid Owner;
    public AudioClip? Clip;
    public SoundType AudioType;
    public bool IsRepeatable;
}

/// <summary>Fades out what this owner started with this clip.</summary>
public struct StopSoundCommand : IGlobalCommand
{
    public Guid Owner;
    public AudioClip? Clip;
}

public struct UpdateSoundOptionsCommand : IGlobalCommand
{
    public bool IsSoundOn;
}

public struct ChangeVolumeCommand : IGlobalCommand
{
    public bool IsMusic;
    public float Volume;
}
