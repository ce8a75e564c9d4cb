using System.Numerics;
using Helpers;
using SceneEngine;

namespace Components;

/// <summary>A wheel rolls on the end of the bar after a goat. It takes its time, so that the player sees more than a flash where loading takes none.</summary>
public sealed class LoadingScreenMonoComponent : Script
{
    private const float SecondsToRoll = 0.5f;
    private const float SecondsToFade = 0.35f;

    [Stored] private Slider progressBar = null!;
    [Stored] private Label progressText = null!;
    [Stored] private CanvasRect wheel = null!;

    /// <summary>How far the wheel gets, in design pixels from where it stands in the document.</summary>
    [Stored] private float way = 0;

    private readonly List<Image> images = [];

    private CanvasGroup group = null!;
    private float start;
    private float progress;
    private float shown;
    private bool isLeaving;

    /// <param name="progress">0 to 1. The wheel rolls there.</param>
    public void SetProgress(float progress) => this.progress = progress;

    public void Appear()
    {
        Host.KillTweens();
        (progress, isLeaving) = (0, false);
        Show(0);
        group.Alpha = 1;
        SetRaycastBlock(true);
        Host.Active = true;
    }

    /// <summary>As soon as the wheel is there. What lies below can be used at once.</summary>
    public void FadeAway()
    {
        SetRaycastBlock(false);
        isLeaving = true;
    }

    /// <summary>Whether the screen keeps presses from what it covers.</summary>
    public void SetRaycastBlock(bool isOn)
    {
        foreach (var image in images)
            image.BlocksPointer = isOn;
    }

    protected override void Awake()
    {
        Host.GetAllInTree(images, inactiveToo: false);
        group = Host.GetOrAddMonoComponent<CanvasGroup>();
        start = wheel.Host.LocalPosition.X;
    }

    // The game's own time may stand still meanwhile.
    protected override void Update()
    {
        if (shown < progress)
            Show(Math.Min(progress, shown + Clock.FrameLength / SecondsToRoll));
        if (!isLeaving || shown < progress)
            return;

        isLeaving = false;
        group.TweenAlpha(0, SecondsToFade).Eased(Ease.InQuad).InRealTime().OnComplete(() => Host.Active = false);
    }

    private void Show(float progress)
    {
        shown = progress;
        progressBar.Value = progress;
        progressText.Text = $"{(int)(progress * 100)}%";

        var rolled = Math.Min(progressBar.Bar!.Rect.Size.X * progress, way);
        wheel.Host.LocalPosition = wheel.Host.LocalPosition with { X = start + rolled };
        wheel.Host.Angles = new Vector3(0, 0, -360 * rolled / (wheel.Size.X * MathF.PI));
    }
}
