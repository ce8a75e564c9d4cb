using Components;
using ZeltFramework.Core;

namespace ZeltFramework.Engine;

/// <summary>Copies of a template's components and systems, to read or save them, or to give them to one entity.</summary>
public readonly struct UnpackContainer
{
    public readonly List<IComponent> Components;
    public readonly List<ISystem> Systems;

    public UnpackContainer(EntityContainer entityContainer)
    {
        Components = new(entityContainer.Components.Count + 1);
        Systems = [.. entityContainer.Systems.Select(bluePrint => bluePrint.GetSystemInstance())];

        foreach (var bluePrint in entityContainer.Components)
            Components.AddOrReplace(bluePrint);
        if (GetComponent<ActorContainerID>() is null)
            Components.Add(new ActorContainerID { ID = entityContainer.CachedName });
    }

    public T? GetComponent<T>() where T : class => Components.OfType<T>().FirstOrDefault();

    public T? GetSystem<T>() where T : class => Systems.OfType<T>().FirstOrDefault();

    /// <summary>Adds everything to an entity that has not started yet. Components that the entity has already are kept.</summary>
    public void InitEntity(Entity entity)
    {
        if (entity.IsInited)
            throw new InvalidOperationException($"entity was alrdy inited {entity.ID}");

        foreach (var component in Components)
        {
            if (!entity.ContainsMask(component.GetTypeHashCode))
                entity.AddComponent(component);
        }

        foreach (var system in Systems)
            entity.AddZeltSystem(system);
    }
}
