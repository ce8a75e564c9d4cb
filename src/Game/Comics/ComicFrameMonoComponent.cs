using SceneEngine;

namespace Components;

/// <summary>Shows pictures one after another, each fading in and out again.</summary>
public sealed class ComicFrameMonoComponent : Script
{
    [Stored] private Image frame = null!;

    private TweenSequence? comicsSequence;
    private float startFade;
    private float endFade;
    private float duration;
    private float frameTime;
    private Ease ease;

    /// <summary>Raised when the last picture is gone, but not when the comic was stopped.</summary>
    public event Action? ComicsEnd;

    public void Init(float startFade, float endFade, float duration, Ease ease, float frameTime) =>
        (this.startFade, this.endFade, this.duration, this.ease, this.frameTime) = (startFade, endFade, duration, ease, frameTime);

    public void PlayComics(Sprite[] frames)
    {
        StopComics();
        comicsSequence = new TweenSequence(Host);
        foreach (var picture in frames)
            comicsSequence.Call(() => SetFrame(picture)).Append(PlayFrame());
        comicsSequence.OnComplete(() => ComicsEnd?.Invoke());
    }

    public Tween PlayFrame() => new TweenSequence(Host)
        .Append(frame.TweenAlpha(endFade, duration, startFade).Eased(ease))
        .Wait(frameTime)
        .Append(frame.TweenAlpha(startFade, duration, endFade).Eased(ease));

    public void StopComics() => comicsSequence?.Kill();

    public void SetFrame(Sprite picture) => frame.Sprite = picture;
}
