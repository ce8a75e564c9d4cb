using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Entities that are made from their template once and then used again, by the index of the template.</summary>
public sealed class CachedEntitiesGlobalHolderComponent : BaseComponent, IWorldSingleComponent, IDisposable
{
    private readonly Dictionary<int, Entity> cachedEntities = new(8);

    public bool TryGetEntity(int containerIndex, [NotNullWhen(true)] out Entity? entity) =>
        cachedEntities.TryGetValue(containerIndex, out entity);

    /// <summary>Takes an initialised entity that was made from a template.</summary>
    public Entity AddEntityToCache(Entity entity)
    {
        cachedEntities.Add(entity.GetComponent<ActorContainerID>().ContainerIndex, entity);
        return entity;
    }

    /// <summary>Makes an entity from the template and starts it.</summary>
    public Entity AddEntityToCache(EntityContainer container)
    {
        var entity = container.GetEntity().Init();
        cachedEntities.Add(container.ContainerIndex, entity);
        return entity;
    }

    public Entity GetOrAddEntityToCache(EntityContainer container) =>
        TryGetEntity(container.ContainerIndex, out var entity) ? entity : AddEntityToCache(container);

    public void Dispose() => cachedEntities.Clear();
}
