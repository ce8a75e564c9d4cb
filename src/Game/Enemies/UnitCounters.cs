using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <remarks>Every change is reported, so that the unit goes on at the new speed at once.</remarks>
[Documentation("Character", "Counters", "The entity's speed in world units per second")]
public sealed class MoveSpeedComponent : ModifiableFloatCounterComponent
{
    [Stored] private float baseValue = 1;

    public MoveSpeedComponent() => IsReactive = true;

    public override int Id => CounterIdentifierContainerMap.MoveSpeed;

    public override float SetupValue => baseValue;
}

[Documentation("Character", "Enemy", "The speed at which a unit is lifted with its whole MoveForceComponent; a slower unit is lifted less")]
public sealed class MaxMoveSpeedComponent : SimpleFloatCounterBaseComponent
{
    public MaxMoveSpeedComponent() => value = 1;

    public override int Id => CounterIdentifierContainerMap.MaxMoveSpeed;
}

[Documentation("Character", "Enemy", "The force that pushes a unit")]
public sealed class MoveForceComponent : SimpleFloatCounterBaseComponent
{
    public MoveForceComponent() => value = 1;

    public override int Id => CounterIdentifierContainerMap.MoveForce;
}

[Documentation("Weapon", "Counters", "Degrees per second")]
public sealed class RotationSpeedComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.RotationSpeed;
}

/// <remarks>Has the identifier of <see cref="MoveSpeedComponent"/>, so an entity can only have one of the two.</remarks>
[Documentation("Stats", "GameLogic", "The speed of the tower as a whole number; no system reads it, MoveSpeedComponent does the work")]
public sealed class PlayerMoveSpeedComponent : SimpleIntCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.MoveSpeed;
}
