using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "The ability's cooldown: the seconds from one use to the next")]
public sealed class CooldownComponent : ModifiableFloatCounterComponent
{
    private static readonly int id = IndexGenerator.GenerateIndex("Cooldown");

    [Stored] private float value = 0.7f;

    public override int Id => id;

    public override float SetupValue => value;

    /// <summary>Whether the ability has a cooldown at all. Whether it is running is told by <see cref="OnCooldownTagComponent"/>.</summary>
    public bool IsOnCooldown => value > 0;

    public bool IsDontHaveCooldownYet => !IsOnCooldown;

    /// <summary>The cooldown in seconds, with all modifiers. The two properties above ignore the modifiers.</summary>
    public float CheckValue => Value;
}

/// <remarks>
/// The time only runs after the component was reported to the world, as <see cref="Systems.CooldownExtensions.StartCooldown"/> does.
/// </remarks>
[Documentation("Tag", "Abilities", "How long the entity still has to wait before it acts again")]
public sealed class OnCooldownTagComponent : SimpleCounterBaseComponent<float>
{
    private static readonly int id = IndexGenerator.GenerateIndex("OnCooldown");

    /// <summary>The remaining seconds.</summary>
    public float Cooldown;

    public override int Id => id;

    public override float Value { get => Cooldown; protected set => Cooldown = value; }
}
