using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>Components and systems of which a world has only one, found by their type.</summary>
public partial class World
{
    private readonly Dictionary<Type, ISystem> singleSystems = [];
    private readonly Dictionary<int, IComponent> singleComponents = new(16);

    /// <summary>
    /// Adds or removes a component of which the world should have only one. A second one is
    /// reported as an error, and only takes the place when the first is removed.
    /// </summary>
    public void AddSingleWorldComponent<T>(T component, bool add) where T : IComponent
    {
        var key = component.GetTypeHashCode;
        if (!add)
        {
            // Removing a second component that was not accepted leaves the first in place.
            if (singleComponents.TryGetValue(key, out var single) && ReferenceEquals(single, component))
                PassOn(key);
        }
        else if (!singleComponents.TryAdd(key, component) && !ReferenceEquals(singleComponents[key], component))
        {
            ZeltDebug.LogError($"We alrdy have this key|component at singles {key}");
            ZeltDebug.LogError($"We add duplicate to singles from entity: {component.Owner.ID} container: {component.Owner.ContainerID}");
        }
    }

    /// <summary>The world's single component of this type; null when there is none or its entity is being destroyed.</summary>
    public T? GetSingleComponent<T>() where T : class, IComponent => TryGetSingleComponent<T>(out var component) ? component : null;

    public bool TryGetSingleComponent<T>([NotNullWhen(true)] out T? component) where T : class, IComponent
    {
        component = singleComponents.TryGetValue(ComponentProvider<T>.TypeIndex, out var single) && single.IsAlive() ? (T)single : null;
        return component is not null;
    }

    /// <summary>Whether there is a single component of this type, even if its entity is being destroyed.</summary>
    public bool IsHaveSingleComponent<T>() where T : class, IComponent => IsHaveSingleComponent(ComponentProvider<T>.TypeIndex);

    public bool IsHaveSingleComponent(int index) => singleComponents.ContainsKey(index);

    public Entity GetEntityBySingleComponent<T>() where T : class, IComponent => GetEntityBySingleComponent(ComponentProvider<T>.TypeIndex);

    public Entity GetEntityBySingleComponent(int index) => singleComponents[index].Owner;

    /// <summary>The component U, or null, of the entity that has the world's single T. Throws when there is no T.</summary>
    public U? GetComponentFromSingleTag<T, U>() where T : class, IComponent where U : class, IComponent =>
        GetEntityBySingleComponent<T>().GetComponent<U>();

    /// <summary>The first system of this type on a living entity, or null. The result is cached.</summary>
    public T? GetSingleSystem<T>() where T : class, ISystem
    {
        // The cached system may have been removed from its entity, or the entity may have moved to another world.
        if (singleSystems.TryGetValue(typeof(T), out var known) && !known.IsDisposed && known.Owner.IsAlive() && known.Owner.World == this)
            return (T)known;

        foreach (var entity in Entities)
        {
            if (entity.IsAlive() && entity.TryGetSystem<T>(out var system))
            {
                singleSystems[typeof(T)] = system;
                return system;
            }
        }

        return null;
    }

    private void PassOn(int key)
    {
        singleComponents.Remove(key);
        var provider = GetComponentProvider(key);
        foreach (var entity in Entities)
        {
            if (provider.GetIComponent(entity.Index) is BaseComponent { HasStarted: true } successor)
            {
                singleComponents.Add(key, successor);
                return;
            }
        }
    }
}
