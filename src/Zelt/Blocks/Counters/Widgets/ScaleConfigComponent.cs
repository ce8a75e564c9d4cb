using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Visual", "The pulse of a counter's icon when a reward arrives there")]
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
