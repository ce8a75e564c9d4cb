using Helpers;

namespace ZeltFramework.Core;

public partial class Entity
{
    /// <summary>Whether the entity has components of all these types.</summary>
    public bool ContainsMask(Filter mask)
    {
        for (var i = 0; i < mask.Lenght; i++)
        {
            if (!ContainsMask(mask[i]))
                return false;
        }

        return true;
    }

    /// <summary>Whether the entity has a component of at least one of these types.</summary>
    public bool ContainsAnyFromMask(Filter mask)
    {
        for (var i = 0; i < mask.Lenght; i++)
        {
            if (ContainsMask(mask[i]))
                return true;
        }

        return false;
    }

    public bool ContainsMask(IntHashSet typeIndexes)
    {
        foreach (var typeIndex in typeIndexes)
        {
            if (!ContainsMask(typeIndex))
                return false;
        }

        return true;
    }

    public bool ContainsAnyFromMask(IntHashSet typeIndexes)
    {
        foreach (var typeIndex in typeIndexes)
        {
            if (ContainsMask(typeIndex))
                return true;
        }

        return false;
    }

    public bool ContainsMask(int mask) => World.componentProvidersByTypeIndex.TryGetValue(mask, out var store) && store.Has(Index);

    public bool ContainsMask<T>() where T : class, IComponent => this.TryGetComponent<T>(out _);

    /// <summary>The first component that is a T, which may be an interface; null when there is none.</summary>
    public T? GetComponentTypeOf<T>() where T : class
    {
        foreach (var component in Components.Items)
        {
            if (component is T typed)
                return typed;
        }

        return null;
    }

    /// <summary>Every component that is a T. Code that runs often should use <see cref="GetComponentsOfTypePooled{T}"/>.</summary>
    public IEnumerable<T> GetComponentsByType<T>() where T : class
    {
        foreach (var component in Components.Items)
        {
            if (component is T typed)
                yield return typed;
        }
    }

    /// <summary>Every component that is a T. The caller has to release the array.</summary>
    public ZeltPooledArray<T> GetComponentsOfTypePooled<T>() where T : class
    {
        var found = ZeltPooledArray<T>.GetArray(Components.Count);
        foreach (var component in Components.Items)
        {
            if (component is T typed)
                found.Add(typed);
        }

        return found;
    }

    public List<IComponent> DebugGetListOfComponents() => [.. GetComponentsByType<IComponent>()];
}
