using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Visual", "How a counter's icon changes its size when a reward arrives")]
public sealed class ScaleConfigComponent : BaseComponent
{
    [Stored] private Vector3 startScale = new(1.5f);
    [Stored] private float duration = 0.5f;
    [Stored] private Vector3 targetScale = Vector3.One;

    public Vector3 StartScale => startScale;

    /// <summary>In seconds.</summary>
    public float Duration => duration;

    public Vector3 TargetScale => targetScale;
}
