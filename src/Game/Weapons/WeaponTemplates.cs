using System.Diagnostics.CodeAnalysis;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public abstract class WeaponTemplatesComponent : BaseComponent
{
    /// <summary>If the document leaves this out, it is filled with every gun that the shop sells.</summary>
    [Stored, EntityContainerDropDown(nameof(ViewReferenceComponent))] protected ActorContainer[] weapons = [];

    public IReadOnlyList<ActorContainer> Weapons => weapons;

    public override void Init()
    {
        if (weapons is [])
            weapons = [.. WeaponOfferComponent.Guns];
    }

    public bool TryGetWeaponById(int containerId, [NotNullWhen(true)] out ActorContainer? weapon)
    {
        weapon = Array.Find(weapons, candidate => candidate.ContainerIndex == containerId);
        return weapon is not null;
    }
}

[Documentation("Weapon", "The templates of all weapons that a saved tower may have")]
public sealed class TowerWeaponsDataBaseComponent : WeaponTemplatesComponent, IWorldSingleComponent;

[Documentation("Weapon", "Purchases", "On a block: the weapons that the player can buy for it")]
public sealed class AvailableWeaponsHolderComponent : WeaponTemplatesComponent;

[Documentation("Weapon", "On a purchase: the weapon that it sells. On the entity that builds the tower: the hero's weapon.")]
public sealed class WeaponComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ActorContainer Weapon = null!;
}

[Documentation("Test", "Weapon", "The weapon that a block gets in a test; no test reads it")]
public sealed class WeaponForBlockTestComponent : BaseComponent
{
    public ActorContainer WeaponContainer = null!;
}
