using Systems;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Makes a gun's purchase and upgrade from its <see cref="WeaponOfferComponent"/>.</summary>
internal static class WeaponOffers
{
    public static WeaponOfferComponent Offer(this ActorContainer gun) => gun.GetComponent<WeaponOfferComponent>()!;

    public static WeaponIdentifier Kind(this ActorContainer gun) => gun.GetComponent<WeaponTagComponent>()!.identifier!;

    /// <summary>Makes the purchase that puts the gun on a block.</summary>
    public static Entity MakePurchase(this ActorContainer gun)
    {
        var purchase = Entity.Get($"Buy {gun.Name}");
        purchase.AddComponent(new PurchaseTagComponent { PurchaseId = gun.Offer().PurchaseId });
        purchase.AddComponent(new IconComponent { Icon = gun.Offer().Icon });
        purchase.AddComponent(new WeaponComponent { Weapon = gun });
        purchase.AddComponent<GoldCostComponent>();
        purchase.AddComponent<PurchaseCostHolderComponent>();
        purchase.AddZeltSystem(new PurchaseCostHolderSystem());
        purchase.AddZeltSystem(new AddWeaponPurchaseSystem());
        return purchase;
    }

    /// <summary>Makes the upgrade that takes a gun of this kind to its next stage or level.</summary>
    public static Entity MakeUpgrade(this ActorContainer gun)
    {
        var upgrade = Entity.Get($"Upgrade {gun.Name}");
        upgrade.AddComponent(new UpgradeTagComponent { UpgradeId = gun.Offer().UpgradeId });
        upgrade.AddComponent(new UpgradeTargetIDComponent { targetId = gun.Kind() });
        upgrade.AddComponent<UpgradeCostHolderComponent>();
        upgrade.AddZeltSystem(new UpgradeTowerWeaponSystem());
        return upgrade;
    }
}
