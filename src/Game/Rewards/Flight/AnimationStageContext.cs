using System.Numerics;
using Components;
using SceneEngine;

namespace Systems;

/// <summary>One of several parts of an icon's flight.</summary>
/// <param name="startTime">Seconds from the beginning of the flight to this part.</param>
public readonly struct AnimationStageContext(ScaleConfigContainer config, float startTime, Vector3 startPosition, Vector3 targetPosition)
{
    public float StartTime { get; } = startTime;

    public float Duration => config.Duration;

    /// <summary>Receives the progress of this part.</summary>
    public IProgressable? OnProgress { get; init; }

    public void Show(SceneObject resource, float progress)
    {
        OnProgress?.SetProgress(progress);
        resource.Position = Vector3.Lerp(startPosition, targetPosition, progress);
        resource.LocalScale = Vector3.Lerp(config.StartScale, config.EndScale, progress);
    }
}
