using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>The health that a hit takes.</summary>
public sealed class DamageComponent : ModifiableFloatCounterComponent
{
    [Stored] private float value = 10;

    public override int Id => CounterIdentifierContainerMap.Damage;

    public override float SetupValue => value;
}

/// <summary>Seconds from one use to the next.</summary>
public sealed class CooldownComponent : ModifiableFloatCounterComponent
{
    [Stored] private float value = 0.7f;

    public override int Id => CounterIdentifierContainerMap.Cooldown;

    public override float SetupValue => value;

    /// <summary>There is a time to wait at all. <see cref="OnCooldownTagComponent"/> tells whether it runs.</summary>
    public bool IsOnCooldown => value > 0;
}

public sealed class AttackSpeedComponent : ModifiableFloatCounterComponent
{
    [Stored] private float attackSpeed = 0;

    public override int Id => CounterIdentifierContainerMap.AttackSpeed;

    public override float SetupValue => attackSpeed;
}

public sealed class AttackRangeComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.AttackRange;
}

/// <summary>Seconds from the start of an attack to its end.</summary>
public sealed class AttackDurationComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.AttackDuration;
}

/// <summary>Seconds from one hit of an attack to its next.</summary>
public sealed class TimeBetweenAttackComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.TimeBetweenAttacks;
}

/// <summary>Stands on an entity while it has to wait. The time runs only when the world was told of the component.</summary>
public sealed class OnCooldownTagComponent : SimpleCounterBaseComponent<float>
{
    /// <summary>Seconds that are left.</summary>
    public float Cooldown;

    public override int Id => CounterIdentifierContainerMap.OnCooldown;

    public override float Value { get => Cooldown; protected set => Cooldown = value; }
}
