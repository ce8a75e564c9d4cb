using System.Diagnostics.CodeAnalysis;
using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Weapon", "Purchases", "The purchase that sells each weapon")]
public sealed class WeaponToPurchaseMapComponent : BaseComponent, IWorldSingleComponent
{
    /// <summary>If the document leaves this out, it is filled from each gun's <see cref="WeaponOfferComponent"/>.</summary>
    [Stored] private WeaponToPurchaseContainer[] weaponToPurchaseMap = [];

    public override void Init()
    {
        if (weaponToPurchaseMap is [])
        {
            weaponToPurchaseMap =
                [.. WeaponOfferComponent.Guns.Select(gun => new WeaponToPurchaseContainer { Weapon = gun, PurchaseId = gun.Offer().PurchaseId })];
        }
    }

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
