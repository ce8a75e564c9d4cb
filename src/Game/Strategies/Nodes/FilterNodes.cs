using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Sets and lists of entities. A <see cref="FilterNode"/> says who belongs to a set.</summary>
[Nodes]
public static class FilterNodes
{
    public static EntitiesFilter GetEntitiesFilterNode(Entity entity, Filter Include = default, Filter Exclude = default, bool ForceUpdate = false)
    {
        var filter = entity.World.GetFilter(Include, Exclude);
        if (ForceUpdate)
            filter.ForceUpdateFilter();
        return filter;
    }

    public static int GetEntitiesFilterCountNode(EntitiesFilter Filter) => Filter.Count;

    public static Entity? GetFirstOrDefaultFromFilter(EntitiesFilter Filter) => Filter.FirstOrDefault();

    public static Entity? GetRandomEntityFromEntitiesFilter(EntitiesFilter In) => In.Count == 0 ? null : In[GameEngine.Current.Chance.Below(In.Count)];

    public static int GetZeltListEntityCountNode(ZeltList<Entity> In) => In.Count;

    public static Entity? GetRandomFromEntitiesListNode(ZeltList<Entity> In) => In.Count == 0 ? null : In[GameEngine.Current.Chance.Below(In.Count)];

    public static Entity? GetClosestEntityFromZeltList(ZeltList<Entity> List, Vector3 Position)
    {
        Entity? closest = null;
        var least = float.MaxValue;
        foreach (var candidate in List)
        {
            var distance = Vector3.DistanceSquared(candidate.GetPosition(), Position);
            if (distance < least)
                (least, closest) = (distance, candidate);
        }

        return closest;
    }

    // What a split node is given, it hands on to everybody who asks.

    public static EntitiesFilter SplitEntitiesFilterNode(EntitiesFilter In) => In;

    public static Entity? SplitEntityNode(Entity? In) => In;

    public static ZeltList<Entity> SplitZeltListWithEntitiesNode(ZeltList<Entity> In) => In;

    public static ZeltFramework.Engine.Actor? SplitActorNode(ZeltFramework.Engine.Actor? In) => In;
}
