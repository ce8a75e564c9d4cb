using ZeltFramework.Core;

namespace ZeltFramework.Engine.Helpers;

/// <summary>Random picks with the engine's chance, one draw each. A pick from nothing throws, except for the OrDefault forms.</summary>
public static class CollectionsExtentions
{
    public static T GetRandomElement<T>(this List<T> items) => items[items.GetRandomIndex()];

    public static T GetRandomElement<T>(this T[] items) => items[IEngineHost.Current.RandomBelow(items.Length)];

    public static T GetRandomElement<T>(this IEnumerable<T> items) => items.ElementAt(IEngineHost.Current.RandomBelow(items.Count()));

    public static int GetRandomIndex<T>(this List<T> items) => IEngineHost.Current.RandomBelow(items.Count);

    public static T? GetRandomOrDefaultElement<T>(this List<T>? items) => items is { Count: > 0 } ? items.GetRandomElement() : default;

    public static T? GetRandomOrDefaultElement<T>(this T[]? items) => items is { Length: > 0 } ? items.GetRandomElement() : default;

    // No extension: the core has one of the same name, and files that use both classes could call neither.
    public static void AddUniqueElement<T>(List<T> list, T element) => Core.Helpers.CollectionsExtentions.AddUniqueElement(list, element);

    public static void RemoveNullValues<TKey, TValue>(this Dictionary<TKey, TValue> dictionary)
        where TKey : notnull
        where TValue : class?
    {
        // The standard dictionary allows removals during a walk.
        foreach (var (key, value) in dictionary)
            if (value is null)
                dictionary.Remove(key);
    }
}
