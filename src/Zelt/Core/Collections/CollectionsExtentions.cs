namespace ZeltFramework.Core.Helpers;

public static class CollectionsExtentions
{
    /// <summary>The value for the key; a new one is added when there is none.</summary>
    public static void AddOrGet<T, U>(this Dictionary<T, U> dictionary, T key, out U value)
        where T : notnull
        where U : new()
    {
        if (!dictionary.TryGetValue(key, out value!))
            dictionary.Add(key, value = new U());
    }

    /// <summary>The list for the key; an empty one is added when there is none.</summary>
    public static void AddOrGet<T, U, Z>(this Dictionary<T, Z> dictionary, T key, out Z value)
        where T : notnull
        where Z : List<U>, new() => dictionary.AddOrGet(key, out value);

    public static void AddOrReplace<T, U>(this Dictionary<T, U> dictionary, T key, U value) where T : notnull => dictionary[key] = value;

    public static void AddUniqueElement<T>(this List<T> list, T element)
    {
        if (!list.Contains(element))
            list.Add(element);
    }

    /// <summary>Adds the element unless the list has it already, or removes the first equal one. True when the list changed.</summary>
    public static bool AddOrRemoveElement<T>(this List<T> list, T element, bool add)
    {
        if (!add)
            return list.Remove(element);

        if (list.Contains(element))
            return false;

        list.Add(element);
        return true;
    }

    /// <inheritdoc cref="AddOrRemoveElement{T}(List{T}, T, bool)"/>
    public static bool AddOrRemoveElement<T>(this ZeltList<T> list, T element, bool add)
    {
        if (!add)
            return list.Remove(element);

        if (list.Contains(element))
            return false;

        list.Add(element);
        return true;
    }

    public static void AddOrRemoveElement<T>(this HashSet<T> set, T element, bool add)
    {
        if (add)
            set.Add(element);
        else
            set.Remove(element);
    }

    /// <summary>Removes all elements for which the predicate holds. Null elements stay, and the predicate is not called for them.</summary>
    public static void RemoveElement<T>(this ZeltList<T> list, Func<T, bool> predicate)
    {
        for (var i = 0; i < list.Count;)
        {
            if (list[i] is { } element && predicate(element))
                list.RemoveAt(i);
            else
                i++;
        }
    }

    /// <summary>The first component that is a <typeparamref name="T"/>.</summary>
    public static T? GetComponent<T>(this List<IComponent> components) where T : class
    {
        foreach (var component in components)
            if (component is T found)
                return found;

        return null;
    }
}
