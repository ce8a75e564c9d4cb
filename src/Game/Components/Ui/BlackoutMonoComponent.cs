using SceneEngine;

namespace Components;

/// <summary>Darkens everything but what the tutorial lifts above it.</summary>
public sealed class BlackoutMonoComponent : Script
{
    [Stored] private SceneObject blackout = null!;

    public void Show(bool show) => blackout.Active = show;
}
