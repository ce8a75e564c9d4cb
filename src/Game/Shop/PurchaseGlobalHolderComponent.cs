using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Each purchase is an entity of its own, which lives as long as the game.</remarks>
[Documentation("Purchases", "Global", "Everything that the player can buy, apart from upgrades")]
public sealed class PurchaseGlobalHolderComponent : BaseComponent, IWorldSingleComponent
{
    [Stored, EntityContainerDropDown(nameof(PurchaseTagComponent))] private EntityContainer[] purchases = [];

    private readonly Dictionary<int, Entity> purchasesDictionary = [];

    public PurchaseGlobalHolderComponent() => PurchasesDictionary = new(purchasesDictionary);

    /// <summary>By the purchases' identifiers.</summary>
    public ReadOnlyDictionary<int, Entity> PurchasesDictionary { get; }

    public override void Init()
    {
        purchasesDictionary.Fill(purchases, purchase => purchase.GetComponent<PurchaseTagComponent>().PurchaseId);
        foreach (var gun in WeaponOfferComponent.Guns)
            purchasesDictionary.Add(gun.MakePurchase(), gun.Offer().PurchaseId);
    }

    /// <summary>Whether the player can pay the purchase. If not, the log says why.</summary>
    public bool IsPlayerHasEnoughResources(int purchaseId)
    {
        if (!PurchasesDictionary.TryGetValue(purchaseId, out var purchase))
        {
            ZeltDebug.Log($"No purchase with id {purchaseId}");
            return false;
        }

        return !purchase.TryGetComponent(out PurchaseCostHolderComponent? costs) || Wares.CanPlayerPay(costs.Counters);
    }
}
