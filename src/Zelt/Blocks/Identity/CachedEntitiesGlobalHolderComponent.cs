using System.Diagnostics.CodeAnalysis;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Zelt", "Global", "One shared entity for each template, by the template's index")]
public sealed class CachedEntitiesGlobalHolderComponent : BaseComponent, IWorldSingleComponent
{
    private readonly Dictionary<int, AliveEntity> cachedEntities = new(8);

    /// <summary>False, too, when the template's entity was destroyed.</summary>
    public bool TryGetEntity(int containerIndex, [NotNullWhen(true)] out Entity? entity)
    {
        entity = cachedEntities.TryGetValue(containerIndex, out var cached) && cached.IsAlive ? cached.Entity : null;
        return entity is not null;
    }

    /// <summary>
    /// Adds an initialised entity that was made from a template. Throws when there is one of this template already, unless that was
    /// destroyed.
    /// </summary>
    public Entity AddEntityToCache(Entity entity) => Add(entity.GetComponent<ActorContainerID>().ContainerIndex, entity);

    /// <summary>Creates an entity from the template and starts it.</summary>
    public Entity AddEntityToCache(EntityContainer container) => Add(container.ContainerIndex, container.GetEntity().Init());

    public Entity GetOrAddEntityToCache(EntityContainer container) =>
        TryGetEntity(container.ContainerIndex, out var entity) ? entity : AddEntityToCache(container);

    private Entity Add(int containerIndex, Entity entity)
    {
        if (!TryGetEntity(containerIndex, out _))
            cachedEntities.Remove(containerIndex);

        cachedEntities.Add(containerIndex, entity.GetAliveEntity());
        return entity;
    }
}
