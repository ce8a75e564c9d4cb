using System.Numerics;
using Helpers;
using SceneEngine;

namespace Components;

/// <summary>A wheel rolls on the end of the bar after a goat.</summary>
public sealed class LoadingScreenMonoComponent : Script
{
    private const float SecondsToFade = 0.5f;

    [Stored] private Slider progressBar = null!;
    [Stored] private Label progressText = null!;
    [Stored] private CanvasRect wheel = null!;

    /// <summary>How far the wheel gets, in design pixels from where it stands in the document.</summary>
    [Stored] private float way = 0;

    private readonly List<Image> images = [];

    private CanvasGroup group = null!;
    private float start;

    /// <param name="progress">0 to 1.</param>
    public void SetProgress(float progress)
    {
        progressBar.Value = progress;
        progressText.Text = $"{(int)(progress * 100)}%";

        var rolled = Math.Min(progressBar.Bar!.Rect.Size.X * progressBar.Value, way);
        wheel.Host.LocalPosition = wheel.Host.LocalPosition with { X = start + rolled };
        wheel.Host.Angles = new Vector3(0, 0, -360 * rolled / (wheel.Size.X * MathF.PI));
    }

    public void Appear()
    {
        Host.KillTweens();
        group.Alpha = 1;
        SetRaycastBlock(true);
        Host.Active = true;
    }

    /// <summary>Slowly at first, so that it is more than a flash where loading takes no time. What lies below can be used at once.</summary>
    public void FadeAway()
    {
        SetRaycastBlock(false);
        group.TweenAlpha(0, SecondsToFade).Eased(Ease.InCubic).InRealTime().OnComplete(() => Host.Active = false);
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
}
