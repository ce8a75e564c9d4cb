using SceneEngine;

namespace Components;

/// <summary>One of the shared audio sources, with the sound that it plays.</summary>
public sealed class SoundSourceContainer(AudioSource audioSource)
{
    public AudioSource AudioSource { get; } = audioSource;

    /// <summary>The Guid that came with the <see cref="Commands.PlaySoundCommand"/>.</summary>
    public Guid Owner { get; private set; }

    public SoundType AudioType { get; private set; }

    /// <summary>The current change of the volume: music fading in, or any sound fading out.</summary>
    public Tween? AudioTween { get; private set; }

    public bool IsBusy => AudioSource.IsPlaying;

    /// <summary>Whether the sound is fading out.</summary>
    public bool IsLeaving { get; private set; }

    public void Play(Guid owner, SoundType type, AudioClip clip, bool isRepeatable, float volume)
    {
        AudioTween?.Kill();
        (Owner, AudioType, IsLeaving) = (owner, type, false);
        (AudioSource.Clip, AudioSource.Loop, AudioSource.Volume) = (clip, isRepeatable, volume);
        AudioSource.Play();
    }

    public void SetVolume(float volume)
    {
        AudioTween?.Kill();
        AudioSource.Volume = volume;
    }

    /// <summary>The volume also changes while the game is paused.</summary>
    public void FadeTo(float volume, float seconds)
    {
        AudioTween?.Kill();
        AudioTween = AudioSource.Host.TweenValue(AudioSource.Volume, volume, seconds, value => AudioSource.Volume = value).InRealTime();
    }

    public void FadeOut(float seconds)
    {
        IsLeaving = true;
        FadeTo(0, seconds);
        AudioTween!.OnComplete(Stop);
    }

    public void Stop()
    {
        AudioTween?.Kill();
        AudioSource.Stop();
        AudioSource.Clip = null;
        AudioSource.Loop = false;
        (Owner, AudioType, IsLeaving) = (default, SoundType.Default, false);
    }
}
