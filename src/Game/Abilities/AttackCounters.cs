using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "Seconds from one use to the next")]
public sealed class CooldownComponent : ModifiableFloatCounterComponent
{
    [Stored] private float value = 0.7f;

    public override int Id => CounterIdentifierContainerMap.Cooldown;

    public override float SetupValue => value;

    /// <summary>There is a time to wait at all. <see cref="OnCooldownTagComponent"/> tells whether it runs.</summary>
    public bool IsOnCooldown => value > 0;

    public bool IsDontHaveCooldownYet => !IsOnCooldown;

    /// <summary>With all modifiers, unlike the other two.</summary>
    public float CheckValue => Value;
}

[Documentation("Abilities", "Weapon", "How fast the entity attacks")]
public sealed class AttackSpeedComponent : ModifiableFloatCounterComponent
{
    [Stored] private float attackSpeed = 0;

    public override int Id => CounterIdentifierContainerMap.AttackSpeed;

    public override float SetupValue => attackSpeed;
}

[Documentation("Abilities", "Weapon", "How far an attack reaches")]
public sealed class AttackRangeComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.AttackRange;
}

[Documentation("Weapon", "Seconds from the start of an attack to its end")]
public sealed class AttackDurationComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.AttackDuration;
}

[Documentation("Abilities", "Seconds from one hit of an attack to its next")]
public sealed class TimeBetweenAttackComponent : SimpleFloatCounterBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.TimeBetweenAttacks;
}

/// <remarks>The time runs only when the world was told of the component.</remarks>
[Documentation("Tag", "Abilities", "How long the entity still has to wait before it acts again")]
public sealed class OnCooldownTagComponent : SimpleCounterBaseComponent<float>
{
    /// <summary>Seconds that are left.</summary>
    public float Cooldown;

    public override int Id => CounterIdentifierContainerMap.OnCooldown;

    public override float Value { get => Cooldown; protected set => Cooldown = value; }
}
