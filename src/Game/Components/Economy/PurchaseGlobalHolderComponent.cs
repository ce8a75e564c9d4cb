using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Everything that the player can buy. Each purchase is an entity of its own, which lives as long as the game.</summary>
public sealed class PurchaseGlobalHolderComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private EntityContainer[] purchases = [];

    private readonly Dictionary<int, Entity> purchasesDictionary = [];

    public PurchaseGlobalHolderComponent() => PurchasesDictionary = new(purchasesDictionary);

    /// <summary>By the purchases' identifiers.</summary>
    public ReadOnlyDictionary<int, Entity> PurchasesDictionary { get; }

    public override void Init()
    {
        foreach (var template in purchases)
        {
            var purchase = template.GetEntity(Owner.World).Init();
            var id = purchase.GetComponent<PurchaseTagComponent>().PurchaseId;
            if (!purchasesDictionary.TryAdd(id.Id, purchase))
                ZeltDebug.LogError($"{template} is never sold: {id} is another purchase already");
        }
    }

    /// <summary>Whether the player can pay everything that it costs. Why not is written to the log.</summary>
    public bool IsPlayerHasEnoughResources(int purchaseId)
    {
        if (!PurchasesDictionary.TryGetValue(purchaseId, out var purchase))
        {
            ZeltDebug.Log($"No purchase with id {purchaseId}");
            return false;
        }

        if (!purchase.TryGetComponent(out PurchaseCostHolderComponent? costs))
            return true;

        var player = Owner.World.GetComponentFromSingleTag<PlayerTagComponent, CountersHolderComponent>()!;
        foreach (var (counterId, cost) in costs.Counters)
        {
            if (!player.TryGetCounter(counterId, out ICounter<int>? resource))
                return Refuse("Doesn't have resource ", counterId);
            if (resource.Value < cost.Value)
                return Refuse("Not enough resources ", counterId);
        }

        return true;
    }

    private static bool Refuse(string reason, int counterId)
    {
        ZeltDebug.Log(reason + IdentifierToStringMap.IntToString[counterId]);
        return false;
    }
}
