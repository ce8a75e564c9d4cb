using Helpers;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Stats", "How much stronger an ultimate attack is")]
public sealed class DamageMultiplierComponent : BaseComponent
{
    [Stored] private float multiplier = 5;

    public float Multiplier => multiplier;
}

[Documentation("Abilities", "How far around it an ability hurts")]
public sealed class AOERadiusComponent : BaseComponent
{
    [Stored] private float radius = 3;

    public float Radius => radius;
}

[Documentation("Abilities", "On an ability that hits nobody twice")]
public sealed class OneWayActionAbilityComponent : BaseComponent
{
    [NonSerialized] public HashSet<Entity> Entities = new(32);
}

[Documentation("Stats", "Damage of one type as a counter")]
public sealed class SimpleDamageComponent : BaseComponent, ICounter<float>, ISubCounter
{
    [NonSerialized] public float Dmg;

    public int DmgType { get; set; }

    public float Value { get; set; }

    public int Id { get; set; }

    public int SubId { get; set; }

    public void SetValue(float value) => Dmg = value;

    public void ChangeValue(float value) => Dmg += value;
}

[Documentation("Abilities", "Database", "On an enemy: the ability that works on the tower as long as the tower holds him up")]
public sealed class ColliderAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public int PassiveAbilityId;
}

[Documentation("Projectiles", "Weapon", "What an enemy shoots")]
public sealed class ProjectileHolderComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ZeltFramework.Engine.ActorContainer Projectile = null!;
}
