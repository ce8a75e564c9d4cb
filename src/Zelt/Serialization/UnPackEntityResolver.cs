using System.Diagnostics.CodeAnalysis;
using Components;

namespace ZeltFramework.Core;

/// <summary>Components and systems created from a snapshot, to be given to one entity.</summary>
public readonly struct UnPackEntityResolver : IEntityContainer
{
    public readonly List<IComponent> Components = [];
    public readonly List<ISystem> Systems = [];

    /// <summary>Unknown types are ignored. Throws when a component's data is damaged.</summary>
    public UnPackEntityResolver(EntityResolver entityResolver)
    {
        var map = EntityManager.ResolversMap;
        foreach (var container in entityResolver.Components ?? [])
        {
            if (map.GetComponentFromContainer(container) is { } component)
                Components.Add(component);
        }

        foreach (var container in entityResolver.Systems ?? [])
        {
            if (map.GetSystemFromContainer(container) is { } system)
                Systems.Add(system);
        }
    }

    public string ContainerID => TryGetComponent(out ActorContainerID? container) ? container.ID : "Dont have id";

    public void Init(Entity entity)
    {
        foreach (var component in Components)
            entity.AddComponent(component);
        foreach (var system in Systems)
            entity.AddZeltSystem(system);
    }

    /// <summary>The first component that is a T.</summary>
    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class
    {
        component = Components.OfType<T>().FirstOrDefault();
        return component is not null;
    }
}
