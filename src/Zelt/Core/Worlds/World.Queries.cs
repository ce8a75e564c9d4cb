using System.Diagnostics.CodeAnalysis;
using Helpers;

namespace ZeltFramework.Core;

/// <summary>Searches by component type. Systems that run every frame should keep an <see cref="EntitiesFilter"/> instead.</summary>
public partial class World
{
    /// <summary>
    /// The components of this type by the index of their entity; null for entities without one. Looping over
    /// <see cref="EntitiesFilter.Entities"/> and reading such arrays takes a third of the time of calling GetComponent on each entity.
    /// </summary>
    public T?[] GetComponents<T>() where T : class, IComponent
    {
        ProviderOf<T>().Resize();
        return ProviderOf<T>().Components;
    }

    /// <summary>All living components of this type. The caller has to release the array.</summary>
    public ZeltPooledArray<T> GetActiveComponents<T>() where T : class, IComponent => ProviderOf<T>().GetActiveComponents();

    /// <summary>Every living and started entity that has this component.</summary>
    public IEnumerable<Entity> GetEntitiesByComponent<T>() where T : class, IComponent
    {
        foreach (var entity in Entities)
        {
            if (entity.IsAlive() && entity.IsInited && entity.ContainsMask<T>())
                yield return entity;
        }
    }

    /// <summary>The entity in the lowest slot that has a living component of this type.</summary>
    public bool TryGetEntityByComponent<T>([NotNullWhen(true)] out Entity? outEntity) where T : class, IComponent
    {
        foreach (var component in GetComponents<T>())
        {
            if (component is not { IsAlive: true })
                continue;

            outEntity = component.Owner;
            return true;
        }

        outEntity = null;
        return false;
    }

    /// <summary>The first system of type T on an entity that has this component.</summary>
    public bool TryGetSystemFromEntity<T>(int ComponentTypeIndex, [NotNullWhen(true)] out T? system) where T : class, ISystem
    {
        foreach (var entity in Entities)
        {
            if (entity.ContainsMask(ComponentTypeIndex) && entity.TryGetSystem(out system))
                return true;
        }

        system = null;
        return false;
    }

    private ComponentProvider<T> ProviderOf<T>() where T : class, IComponent => ComponentProvider<T>.OfWorld(Index);
}
