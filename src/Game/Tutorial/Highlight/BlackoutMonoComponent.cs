using SceneEngine;

namespace Components;

/// <summary>Darkens everything but what the tutorial lifts above it.</summary>
public sealed class BlackoutMonoComponent : Script
{
    [Stored] private CanvasGroup blackout = null!;

    /// <param name="strength">1 is as dark as it gets.</param>
    public void Show(bool show, float strength)
    {
        blackout.Alpha = strength;
        blackout.Host.Active = show;
    }
}
