using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>How much of a reward one flying icon carries at most.</summary>
public sealed class ParticleResourceCapacityComponent : BaseComponent
{
    public int Capacity = 1;
}

/// <summary>The pulse of a counter's icon when a reward arrives there.</summary>
public sealed class ScaleConfigComponent : BaseComponent
{
    [Stored] private Vector3 startScale = new(1.5f);
    [Stored] private float duration = 0.5f;
    [Stored] private Vector3 targetScale = Vector3.One;

    public Vector3 StartScale => startScale;

    /// <summary>Seconds.</summary>
    public float Duration => duration;

    public Vector3 TargetScale => targetScale;
}
