using System.Diagnostics.CodeAnalysis;
using Components;
using Systems;
using ZeltFramework.Engine;

namespace ZeltFramework.Core;

/// <summary>Converts entities to snapshots, and back. The new entities are not started.</summary>
public static class EntitySerializeExtentions
{
    public static List<EntityResolver> GetEntityResolvers(IEnumerable<Entity> entities) => [.. entities.Select(EntityResolver.GetEntityResolver)];

    /// <summary>Writes into an existing list, after clearing it.</summary>
    public static void GetEntityResolvers(IEnumerable<Entity> entities, List<EntityResolver> list)
    {
        list.Clear();
        list.AddRange(entities.Select(EntityResolver.GetEntityResolver));
    }

    public static List<EntityResolver> GetResolversFromEntitiesList(List<Entity> entities) => GetEntityResolvers(entities);

    public static List<Entity> GetEntitiesFromResolvers(IEnumerable<EntityResolver> entitiesResolvers, int worldIndex = 0) =>
        [.. entitiesResolvers.Select(resolver => GetEntityFromResolver(resolver, worldIndex))];

    /// <summary>
    /// Creates an entity with the components, the systems and the GUID of the snapshot. Throws for
    /// a damaged snapshot, without creating an entity.
    /// </summary>
    public static Entity GetEntityFromResolver(EntityResolver entityResolver, int worldIndex = 0)
    {
        var unpacked = new UnPackEntityResolver(entityResolver);
        var name = unpacked.TryGetComponent(out ActorContainerID? container) ? container.ID : entityResolver.Guid.ToString();
        var entity = unpacked.GetEntityFromCoreContainer(EntityManager.Worlds[worldIndex]!, name);
        entity.SetGuid(entityResolver.Guid);
        return entity;
    }

    /// <summary>
    /// Creates an entity from the template named in the snapshot, and sets the snapshot's data.
    /// Throws when the game has no such template; null when the snapshot names none.
    /// </summary>
    /// <param name="needInitFromContainer">False creates an empty entity that only has its name and GUID.</param>
    /// <param name="needForceAdd">Also adds systems that the template does not have.</param>
    public static async Task<Entity?> GetEntityFromResolver(
        EntityResolver entityResolver, bool needInitFromContainer, bool needForceAdd, int worldIndex = 0)
    {
        if (!new UnPackEntityResolver(entityResolver).TryGetComponent(out ActorContainerID? container))
            return null;

        var template = needInitFromContainer
            ? await EntityManager.GetSingleSystem<AssetService>()!.GetAsset<EntityContainer>(container.ID)
            : null;
        var entity = Entity.Get(EntityManager.Worlds[worldIndex]!, container.ID);
        if (template is not null)
        {
            template.Init(entity, false);
            LoadEntityFromResolver(entity, entityResolver, needForceAdd);
        }

        entity.SetGuid(entityResolver.Guid);
        return entity;
    }

    /// <summary>
    /// Sets the snapshot's data and GUID on the entity, and adds missing components. Throws at the
    /// first damaged component; the ones before it stay changed.
    /// </summary>
    /// <param name="forceAdd">Also adds missing systems.</param>
    public static void LoadEntityFromResolver(Entity entity, EntityResolver entityResolver, bool forceAdd = true)
    {
        foreach (var container in entityResolver.Components ?? [])
            EntityManager.ResolversMap.LoadComponentFromContainer(container, entity);

        foreach (var container in forceAdd ? entityResolver.Systems ?? [] : [])
        {
            if (EntityManager.ResolversMap.GetSystemFromContainer(container) is { } system)
                entity.AddZeltSystem(system);
            else
                ZeltDebug.LogWarning($"we have null system at {entityResolver.Guid}");
        }

        entity.SetGuid(entityResolver.Guid);
    }

    /// <summary>Creates a copy with a GUID of its own.</summary>
    public static Entity CopyEntity(this Entity entity, World? world = null) =>
        new UnPackEntityResolver(EntityResolver.GetEntityResolver(entity)).GetEntityFromCoreContainer(world ?? entity.World, entity.ID);

    /// <summary>Creates an entity with a GUID of its own. It is named after the template, which the snapshot has to contain.</summary>
    public static Entity GetEntity(this UnPackEntityResolver unpackedEntityResolver, World world) =>
        unpackedEntityResolver.TryGetComponent<ActorContainerID>(out _)
            ? unpackedEntityResolver.GetEntityFromCoreContainer(world)
            : throw new InvalidOperationException("the snapshot names no template");

    /// <summary>Creates an entity, named after the template unless another name is given. Null when there is no template.</summary>
    [return: NotNullIfNotNull(nameof(container))]
    public static Entity? GetEntityFromCoreContainer(this IEntityContainer? container, World world, string? entityName = null)
    {
        if (container is null)
        {
            ZeltDebug.LogError("container is null");
            return null;
        }

        var entity = Entity.Get(world, entityName ?? container.ContainerID);
        container.Init(entity);
        return entity;
    }

    /// <inheritdoc cref="GetEntityFromCoreContainer(IEntityContainer, World, string)"/>
    [return: NotNullIfNotNull(nameof(container))]
    public static Entity? GetEntityFromCoreContainer(this IEntityContainer? container, int worldIndex = 0, string? entityName = null) =>
        container.GetEntityFromCoreContainer(EntityManager.Worlds[worldIndex]!, entityName);
}
