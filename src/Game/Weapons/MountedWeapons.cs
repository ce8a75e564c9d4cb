using ZeltFramework.Core;

namespace Components;

[Documentation("Weapon", "On a weapon: the block or the hero that carries it")]
public sealed class WeaponOwnerComponent : BaseComponent
{
    public AliveEntity WeaponOwner;
}

[Documentation("Weapon", "On a block or the hero: the weapon that it carries")]
public sealed class CurrentWeaponComponent : BaseComponent
{
    public AliveEntity Weapon;

    /// <summary>A weapon is paid for and not yet in place.</summary>
    [NonSerialized] public bool IsWeaponAwaited;

    /// <summary>The saved weapon while it is not in place. It stays in the save until it can be made or the player buys another.</summary>
    [NonSerialized] public WeaponData Unmounted;
}

[Documentation("Tag", "On each weapon of a kind while the ultimate attack of that kind runs")]
public sealed class UltimateInProgressTagComponent : BaseComponent;
