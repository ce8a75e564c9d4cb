using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>On an ultimate attack that sweeps along the road: the point that it has reached.</summary>
public abstract class AttackPointComponent : BaseComponent
{
    [NonSerialized] public Vector3 AttackPoint;
}

[Documentation("Weapon", "Where the lasers' ultimate attack is on its way over the road")]
public sealed class CurrentLaserAttackPointComponent : AttackPointComponent;

[Documentation("Weapon", "Where the plasma guns' ultimate attack is on its way over the road")]
public sealed class CurrentPlasmaAttackPointComponent : AttackPointComponent;

[Documentation("Stats", "How much stronger an ultimate attack is")]
public sealed class DamageMultiplierComponent : BaseComponent
{
    [Stored] private float multiplier = 5;

    public float Multiplier => multiplier;
}
