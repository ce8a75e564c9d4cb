using SceneEngine;

namespace Components;

/// <summary>Shows the way through a location. Parts of the way can take more or less room on the bar than they are long.</summary>
public sealed class StageProgressBarDrawer : Script
{
    [Stored] private List<StageProgressToFill> stageProgressToFill = [];
    [Stored] private Image progressBarFill = null!;

    /// <summary>
    /// Seconds in which the bar, when it is first shown, runs from its start to where the tower is. The sound beside it is heard there.
    /// </summary>
    [Stored] private float arrival = 0;

    private float time;

    public void DrawProgress(float progress)
    {
        var fill = 0f;
        foreach (var stage in stageProgressToFill)
            fill += stage.Weight * stage.GetVisualProgress(progress);

        progressBarFill.Fill = time < arrival ? fill * Ease.InQuad.At(time / arrival) : fill;
    }

    /// <remarks>In real time, like all that moves in a window.</remarks>
    protected override void Update()
    {
        if (time >= arrival)
            return;

        time += Clock.FrameLength;
        if (time >= arrival)
            Host.Get<AudioSource>()?.Play();
    }

    public sealed class StageProgressToFill
    {
        /// <summary>The stage's part of the bar. All weights together are 1.</summary>
        public float Weight;

        /// <summary>The location's progress at which the stage's part begins to fill, and at which it is full.</summary>
        public Range Range;

        /// <summary>How full the stage's part is, from 0 to 1.</summary>
        public float GetVisualProgress(float progress) =>
            progress < Range.Min ? 0 : progress > Range.Max ? 1 : (progress - Range.Min) / (Range.Max - Range.Min);
    }
}
