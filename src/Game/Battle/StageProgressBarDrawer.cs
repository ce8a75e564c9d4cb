using SceneEngine;

namespace Components;

/// <summary>Shows the way through a location. Parts of the way can take more or less room on the bar than they are long.</summary>
public sealed class StageProgressBarDrawer : Script
{
    [Stored] private List<StageProgressToFill> stageProgressToFill = [];
    [Stored] private Image progressBarFill = null!;

    public void DrawProgress(float progress)
    {
        var fill = 0f;
        foreach (var stage in stageProgressToFill)
            fill += stage.Weight * stage.GetVisualProgress(progress);

        progressBarFill.Fill = fill;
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
