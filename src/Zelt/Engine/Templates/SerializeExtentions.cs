using Components;
using Systems;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Between templates, snapshots and actors.</summary>
public static class SerializeExtentions
{
    /// <summary>The snapshot that a new entity of the template would give. None is made.</summary>
    public static EntityResolver GetEntityResolver(this EntityContainer entityContainer)
    {
        var (map, unpacked) = (EntityManager.ResolversMap, new UnpackContainer(entityContainer));
        var components = new List<ResolverDataContainer>(unpacked.Components.Count);
        foreach (var component in unpacked.Components)
        {
            if (map.GetComponentContainer(component) is { TypeHashCode: not 0 } container)
                components.Add(container);
        }

        return new() { Components = components, Systems = [.. unpacked.Systems.Select(map.GetSystemContainer)] };
    }

    /// <summary>
    /// A new actor of the template that the snapshot names, with the snapshot's data over the template's. It waits for its start.
    /// </summary>
    /// <param name="needForceAdd">Also adds the systems that the template doesn't have.</param>
    public static async Task<Actor> GetActorFromResolver(this EntityResolver entityResolver, bool needForceAdd = true, int worldIndex = 0)
    {
        if (!new UnPackEntityResolver(entityResolver).TryGetComponent(out ActorContainerID? container))
            throw new InvalidOperationException($"the snapshot {entityResolver.Guid} names no template");

        var template = await EntityManager.GetSingleSystem<AssetService>()!.GetAsset<EntityContainer>(container.ID);
        var actor = await template.GetActor(EntityManager.Worlds[worldIndex]);
        EntitySerializeExtentions.LoadEntityFromResolver(actor.Entity!, entityResolver, needForceAdd);
        return actor;
    }
}
