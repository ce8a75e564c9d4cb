using SceneEngine;

namespace Components;

public sealed class LoadingScreenMonoComponent : Script
{
    [Stored] private Slider progressBar = null!;
    [Stored] private Label progressText = null!;

    private readonly List<Image> images = [];

    /// <param name="progress">0 to 1.</param>
    public void SetProgress(float progress)
    {
        progressBar.Value = progress;
        progressText.Text = $"{(int)(progress * 100)}%";
    }

    /// <summary>Whether the screen keeps presses from what it covers.</summary>
    public void SetRaycastBlock(bool isOn)
    {
        foreach (var image in images)
            image.BlocksPointer = isOn;
    }

    protected override void Awake() => Host.GetAllInTree(images, inactiveToo: false);
}
