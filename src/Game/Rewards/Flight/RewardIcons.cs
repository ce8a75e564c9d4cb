using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("FX", "DrawRule", "How much of a reward one flying icon carries at most")]
public sealed class ParticleResourceCapacityComponent : BaseComponent, IChecked
{
    public int Capacity = 1;

    string? IChecked.Mistake => Capacity > 0 ? null : $"an icon cannot carry {Capacity}";
}

[Documentation("Visual", "The pulse of a counter's icon when a reward arrives there")]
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

[Documentation("DrawRule", "Visual", "How icons fly to the middle of the screen, stay there, and fly on")]
public sealed class CompositeDrawConfigComponent : BaseComponent
{
    /// <summary>Seconds before the flight.</summary>
    [Stored] private float delay = 0.1f;

    [Stored] private ScaleConfigContainer startStages = default;
    [Stored] private ScaleConfigContainer middleStages = default;
    [Stored] private ScaleConfigContainer endStages = default;

    public float Delay => delay;

    public ScaleConfigContainer StartStages => startStages;

    public ScaleConfigContainer MiddleStages => middleStages;

    public ScaleConfigContainer EndStages => endStages;

    public float TotalDuration => startStages.Duration + middleStages.Duration + endStages.Duration;
}

public struct ScaleConfigContainer
{
    public Vector3 StartScale;
    public Vector3 EndScale;

    /// <summary>Seconds.</summary>
    public float Duration;
}
