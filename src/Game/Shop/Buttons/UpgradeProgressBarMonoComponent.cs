using SceneEngine;

namespace Components;

public sealed class UpgradeProgressBarMonoComponent : Script
{
    [Stored] private TogglePointMonoComponent[] points = [];

    public int PointsCount => points.Length;

    /// <summary>Lights that many points, from the first on.</summary>
    public void SetProgress(int progress)
    {
        for (var i = 0; i < points.Length; i++)
            points[i].SetActive(i < progress);
    }
}
