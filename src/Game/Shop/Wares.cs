using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>What purchases and upgrades share.</summary>
internal static class Wares
{
    public static CountersHolderComponent PlayersCounters =>
        EntityManager.Default.GetComponentFromSingleTag<PlayerTagComponent, CountersHolderComponent>()!;

    /// <summary>Makes an entity from each template, and adds it under its identifier.</summary>
    public static void Fill(this Dictionary<int, Entity> wares, EntityContainer[] templates, Func<Entity, IdentifierContainer> idOf)
    {
        foreach (var template in templates)
        {
            var ware = template.GetEntity();
            wares.Add(ware, idOf(ware));
        }
    }

    public static void Add(this Dictionary<int, Entity> wares, Entity ware, IdentifierContainer id)
    {
        ware.Init();
        if (!wares.TryAdd(id.Id, ware))
            ZeltDebug.LogError($"{ware} is never sold: {id} is something else already");
    }

    /// <summary>Whether the player can pay all these costs. If not, the log says why.</summary>
    public static bool CanPlayerPay(IEnumerable<KeyValuePair<int, ICostCounter>> costs)
    {
        var player = PlayersCounters;
        foreach (var (counterId, cost) in costs)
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
        ZeltDebug.Log(reason + Identifiers.NameOf(counterId));
        return false;
    }
}
