using System.Diagnostics.CodeAnalysis;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Weapon", "Purchases", "By which purchase the player gets each weapon")]
public sealed class WeaponToPurchaseMapComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private WeaponToPurchaseContainer[] weaponToPurchaseMap = [];

    public bool TryGetPurchaseId(int weaponContainerIndex, [NotNullWhen(true)] out PurchaseIdentifier? purchaseId)
    {
        purchaseId = Array.Find(weaponToPurchaseMap, pair => pair.Weapon.ContainerIndex == weaponContainerIndex)?.PurchaseId;
        return purchaseId is not null;
    }
}

public sealed class WeaponToPurchaseContainer
{
    [EntityContainerDropDown(nameof(WeaponTagComponent))] public ActorContainer Weapon = null!;
    public PurchaseIdentifier PurchaseId = null!;
}
