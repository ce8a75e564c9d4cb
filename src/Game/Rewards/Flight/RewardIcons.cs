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
