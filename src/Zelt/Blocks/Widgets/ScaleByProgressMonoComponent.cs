using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Shows how far something is, 0 to 1.</summary>
public interface IProgressable
{
    void SetProgress(float progress);
}

/// <summary>Shows progress by the size of something.</summary>
public sealed class ScaleByProgressMonoComponent : Script, IProgressable
{
    [Stored] private SceneObject target = null!;
    [Stored] private float minScale = 0.1f;
    [Stored] private float maxScale = 1;

    /// <param name="progress">0 to 1; what lies beyond counts as the end.</param>
    public void SetProgress(float progress) =>
        target.LocalScale = new Vector3(minScale + Math.Clamp(progress, 0, 1) * (maxScale - minScale));

    protected override void Awake() => SetProgress(0);
}
