using SceneEngine;
using ZeltFramework.Core;

namespace Components;

public sealed class HealthComponent : ModifiableFloatCounterComponent
{
    public float Health = 10;

    public override int Id => CounterIdentifierContainerMap.Health;

    public override float SetupValue => Health;
}

/// <summary>Units per second. Every change is told, so that what moves goes on at the new speed.</summary>
public sealed class MoveSpeedComponent : ModifiableFloatCounterComponent
{
    [Stored] private float baseValue = 1;

    public MoveSpeedComponent() => IsReactive = true;

    public override int Id => CounterIdentifierContainerMap.MoveSpeed;

    public override float SetupValue => baseValue;
}

/// <summary>Up to this speed a force pushes a unit.</summary>
public sealed class MaxMoveSpeedComponent : SimpleFloatCounterBaseComponent
{
    public MaxMoveSpeedComponent() => value = 1;

    public override int Id => CounterIdentifierContainerMap.MaxMoveSpeed;
}

/// <summary>The force that pushes a unit.</summary>
public sealed class MoveForceComponent : SimpleFloatCounterBaseComponent
{
    public MoveForceComponent() => value = 1;

    public override int Id => CounterIdentifierContainerMap.MoveForce;
}

/// <summary>Degrees per second.</summary>
public sealed class RotationSpeedComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.RotationSpeed;
}

/// <summary>Has the identifier of <see cref="MoveSpeedComponent"/>, so an entity takes one of the two.</summary>
public sealed class PlayerMoveSpeedComponent : SimpleIntCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.MoveSpeed;
}
