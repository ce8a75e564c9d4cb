using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Shows progress from 0 to 1.</summary>
public interface IProgressable
{
    void SetProgress(float progress);
}

/// <summary>Shows progress by the size of an object.</summary>
public sealed class ScaleByProgressMonoComponent : Script, IProgressable
{
    [Stored] private SceneObject target = null!;
    [Stored] private float minScale = 0.1f;
    [Stored] private float maxScale = 1;

    /// <param name="progress">From 0 to 1; values outside are limited to this range.</param>
    public void SetProgress(float progress) =>
        target.LocalScale = new Vector3(minScale + Math.Clamp(progress, 0, 1) * (maxScale - minScale));

    protected override void Awake() => SetProgress(0);
}
