using Components;
using Systems;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Converts between templates, snapshots and actors.</summary>
public static class SerializeExtentions
{
    /// <summary>The snapshot that a new entity from this template would have, without creating the entity.</summary>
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
    /// Creates an actor from the template named in the snapshot, and sets the snapshot's data. The entity is not started.
    /// </summary>
    /// <param name="needForceAdd">Also adds systems that the template does not have.</param>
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
