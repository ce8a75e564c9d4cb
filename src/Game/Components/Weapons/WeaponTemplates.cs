using System.Diagnostics.CodeAnalysis;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

public abstract class WeaponTemplatesComponent : BaseComponent
{
    [Stored, EntityContainerDropDown(nameof(ViewReferenceComponent))] protected ActorContainer[] weapons = [];

    public IReadOnlyList<ActorContainer> Weapons => weapons;

    public bool TryGetWeaponById(int containerId, [NotNullWhen(true)] out ActorContainer? weapon)
    {
        weapon = Array.Find(weapons, candidate => candidate.ContainerIndex == containerId);
        return weapon is not null;
    }
}

/// <summary>Every weapon that a saved tower may carry.</summary>
public sealed class TowerWeaponsDataBaseComponent : WeaponTemplatesComponent, IWorldSingleComponent;

/// <summary>On a block: the weapons that the player can buy for it.</summary>
public sealed class AvailableWeaponsHolderComponent : WeaponTemplatesComponent;

/// <summary>On a purchase: the weapon that it brings. On the entity that builds the tower: the hero's.</summary>
public sealed class WeaponComponent : BaseComponent
{
    [EntityContainerDropDown(nameof(ViewReferenceComponent))] public ActorContainer Weapon = null!;
}

public sealed class WeaponForBlockTestComponent : BaseComponent
{
    public ActorContainer WeaponContainer = null!;
}
