using Commands;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Other music as long as its object is shown, or until somebody ends it.</summary>
public sealed class MusicWhileShown : Script
{
    private readonly Guid owner = Guid.NewGuid();

    [Stored] private AudioClip music = null!;

    /// <summary>What is played from then on.</summary>
    [Stored] private AudioClip after = null!;

    private bool isOver;

    /// <summary>Stops the music by name, too: while the sound is off no other takes its place.</summary>
    public void End()
    {
        if (isOver || !EntityManager.IsAlive)
            return;

        isOver = true;
        EntityManager.Command(new StopSoundCommand { Owner = owner, Clip = music });
        Play(after);
    }

    protected override void OnEnable()
    {
        isOver = false;
        Play(music);
    }

    protected override void OnDisable() => End();

    private void Play(AudioClip clip) =>
        EntityManager.Command(new PlaySoundCommand { Owner = owner, Clip = clip, AudioType = SoundType.Music, IsRepeatable = true });
}
