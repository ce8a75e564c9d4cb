using ZeltFramework.Core;

namespace Systems;

/// <summary>What a stage adds to the progress bar of its location.</summary>
public struct StageProgressContext
{
    /// <summary>The stage's part of the whole bar.</summary>
    public float ProgressWeight;

    /// <summary>Where the stage begins and ends on the road.</summary>
    public Range DistanceRange;

    public readonly float GetProgress(float distance)
    {
        if (distance <= DistanceRange.Min)
            return 0;
        if (distance >= DistanceRange.Max)
            return ProgressWeight;
        if (!float.IsNaN(distance))
            return ProgressWeight * (distance - DistanceRange.Min) / (DistanceRange.Max - DistanceRange.Min);

        ZeltDebug.LogWarning("Something went wrong with progress calculation");
        return 0;
    }
}
