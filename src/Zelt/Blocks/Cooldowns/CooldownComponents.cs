using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "Seconds from one use to the next")]
public sealed class CooldownComponent : ModifiableFloatCounterComponent
{
    private static readonly int id = IndexGenerator.GenerateIndex("Cooldown");

    [Stored] private float value = 0.7f;

    public override int Id => id;

    public override float SetupValue => value;

    /// <summary>There is a time to wait at all. <see cref="OnCooldownTagComponent"/> tells whether it runs.</summary>
    public bool IsOnCooldown => value > 0;

    public bool IsDontHaveCooldownYet => !IsOnCooldown;

    /// <summary>With all modifiers, unlike the other two.</summary>
    public float CheckValue => Value;
}

/// <remarks>The time runs only when the world was told of the component.</remarks>
[Documentation("Tag", "Abilities", "How long the entity still has to wait before it acts again")]
public sealed class OnCooldownTagComponent : SimpleCounterBaseComponent<float>
{
    private static readonly int id = IndexGenerator.GenerateIndex("OnCooldown");

    /// <summary>Seconds that are left.</summary>
    public float Cooldown;

    public override int Id => id;

    public override float Value { get => Cooldown; protected set => Cooldown = value; }
}
