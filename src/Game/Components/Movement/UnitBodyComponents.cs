using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Whom all bodies of the unit touch.</summary>
public sealed class PhysicsLayerComponent : BaseComponent
{
    [PhysicsLayer] public int Layer;
}

/// <summary>Before or behind whom the unit is painted.</summary>
public sealed class SortingOrderComponent : BaseComponent
{
    public int SortingOrder;
}

/// <summary>What an enemy's body is like when it enters the road.</summary>
public sealed class Rigidbody2DDefaultSettingsComponent : BaseComponent
{
    public bool IsKinematic = true;
}

public sealed class RandomMoveSpeedComponent : BaseComponent
{
    [Stored] private float baseValue = 1;
    [Stored] private Range randomRange = default;

    /// <summary>Another one each time.</summary>
    public float GetRandomSpeed() => baseValue + GameEngine.Current.Chance.Between(randomRange.Min, randomRange.Max);
}
