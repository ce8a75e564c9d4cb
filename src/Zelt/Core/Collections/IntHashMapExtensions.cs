using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

public static class IntHashMapExtensions
{
    /// <summary>Does not replace a value: when the key has one already, returns false and the index -1.</summary>
    public static bool Add<T>(this IntHashMap<T> map, int key, in T value, out int slotIndex)
    {
        if (!map.Has(key))
            return map.Set(key, value, out slotIndex);

        slotIndex = -1;
        return false;
    }

    /// <summary>Adds or replaces the value. True when the key is new.</summary>
    public static bool Set<T>(this IntHashMap<T> map, int key, in T value, out int slotIndex)
    {
        var isNew = map.keys.Add(key, out slotIndex);
        if (map.Data.Length < map.keys.slots.Length)
            Array.Resize(ref map.Data, map.keys.slots.Length);

        map.Data[slotIndex] = value;
        return isNew;
    }

    public static bool Remove<T>(this IntHashMap<T> map, int key, [MaybeNullWhen(false)] out T lastValue)
    {
        lastValue = default;
        if (!map.keys.Remove(key, out var slotIndex))
            return false;

        lastValue = map.Data[slotIndex];
        map.Data[slotIndex] = default!;
        return true;
    }

    public static bool Has<T>(this IntHashMap<T> map, int key) => map.keys.Has(key);

    public static bool TryGetValue<T>(this IntHashMap<T> map, int key, [MaybeNullWhen(false)] out T value)
    {
        var slotIndex = map.TryGetIndex(key);
        value = slotIndex < 0 ? default : map.Data[slotIndex];
        return slotIndex >= 0;
    }

    public static T? GetValueByKey<T>(this IntHashMap<T> map, int key) => map.TryGetValue(key, out var value) ? value : default;

    /// <summary>A reference to the value, to change it in place. Throws when there is none.</summary>
    public static ref T GetValueRefByKey<T>(this IntHashMap<T> map, int key)
    {
        ref var value = ref map.TryGetValueRefByKey(key, out var exist);
        if (!exist)
            throw new KeyNotFoundException($"no {typeof(T).Name} under {key}");

        return ref value!;
    }

    /// <summary>When there is no value, the reference must not be used.</summary>
    public static ref T TryGetValueRefByKey<T>(this IntHashMap<T> map, int key, out bool exist)
    {
        var slotIndex = map.TryGetIndex(key);
        exist = slotIndex >= 0;
        if (exist)
            return ref map.Data[slotIndex];

        return ref Unsafe.NullRef<T>();
    }

    /// <summary>The index of the key's slot, or -1.</summary>
    public static int TryGetIndex<T>(this IntHashMap<T> map, int key) => map.keys.TryGetIndex(key);

    /// <summary>The slot's key; -2 when its entry was removed, -1 when it was never used.</summary>
    public static int GetKeyByIndex<T>(this IntHashMap<T> map, int slotIndex) => map.keys.slots[slotIndex].key - 1;

    public static T GetValueByIndex<T>(this IntHashMap<T> map, int slotIndex) => map.Data[slotIndex];

    /// <summary>Copies the values to the start of the array.</summary>
    public static void CopyTo<T>(this IntHashMap<T> map, T[] array)
    {
        var count = 0;
        foreach (var slotIndex in map)
            array[count++] = map.Data[slotIndex];
    }

    public static void Clear<T>(this IntHashMap<T> map)
    {
        map.keys.Clear();
        Array.Clear(map.Data);
    }
}
