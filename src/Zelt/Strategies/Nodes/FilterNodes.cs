using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Strategies;

/// <summary>Sets and lists of entities. A <see cref="FilterNode"/> defines which entities belong to a set.</summary>
[Nodes]
public static class FilterNodes
{
    [Documentation("Strategy", "Zelt", "UniversalNodes", "A filter for entities by their components")]
    public static EntitiesFilter GetEntitiesFilterNode(Entity entity, Filter Include = default, Filter Exclude = default, bool ForceUpdate = false)
    {
        var filter = entity.World.GetFilter(Include, Exclude);
        if (ForceUpdate)
            filter.ForceUpdateFilter();
        return filter;
    }

    [Documentation("Strategy", "Zelt", "The number of entities that a filter finds")]
    public static int GetEntitiesFilterCountNode(EntitiesFilter Filter) => Filter.Count;

    [Documentation("Strategy", "Zelt", "The first entity that a filter finds, or null")]
    public static Entity? GetFirstOrDefaultFromFilter(EntitiesFilter Filter) => Filter.FirstOrDefault();

    [Documentation("Strategy", "A random entity of those that a filter finds, or null")]
    public static Entity? GetRandomEntityFromEntitiesFilter(EntitiesFilter In) => In.Count == 0 ? null : In[GameEngine.Current.Chance.Below(In.Count)];

    [Documentation("Strategy", "Zelt", "UniversalNodes", "How many entities a list holds")]
    public static int GetZeltListEntityCountNode(ZeltList<Entity> In) => In.Count;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "A random entity of a list, or null")]
    public static Entity? GetRandomFromEntitiesListNode(ZeltList<Entity> In) => In.Count == 0 ? null : In[GameEngine.Current.Chance.Below(In.Count)];

    [Documentation("Strategy", "Zelt", "UniversalNodes", "The entity of a list that is nearest to a place, or null")]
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

    // The split nodes return their input to several other nodes.

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Hands a filter on to several nodes")]
    public static EntitiesFilter SplitEntitiesFilterNode(EntitiesFilter In) => In;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Hands an entity on to several nodes")]
    public static Entity? SplitEntityNode(Entity? In) => In;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Hands a list of entities on to several nodes")]
    public static ZeltList<Entity> SplitZeltListWithEntitiesNode(ZeltList<Entity> In) => In;

    [Documentation("Strategy", "Zelt", "Actor", "Hands an actor on to several nodes")]
    public static ZeltFramework.Engine.Actor? SplitActorNode(ZeltFramework.Engine.Actor? In) => In;
}
