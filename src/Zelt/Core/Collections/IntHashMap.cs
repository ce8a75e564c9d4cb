using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace ZeltFramework.Core;

/// <summary>
/// Values under whole numbers. An entry keeps its slot until it is removed, so whoever remembers the slot's index finds the value again
/// without a search. A walk gives these indexes.
/// </summary>
public sealed class IntHashMap<T> : IEnumerable<int>
{
    private readonly IntHashSet keys;

    /// <summary>The values by slot.</summary>
    public T[] Data;

    public IntHashMap(int capacity)
    {
        keys = new IntHashSet(capacity);
        Data = new T[keys.Capacity];
    }

    public int Count => keys.Count;

    public int Capacity => Data.Length;

    /// <summary>False, with the index -1, when the key has a value already, which stays.</summary>
    public bool Add(int key, T value, out int slotIndex)
    {
        if (!Has(key))
            return Set(key, value, out slotIndex);

        slotIndex = -1;
        return false;
    }

    /// <summary>True when the key is new.</summary>
    public bool Set(int key, T value, out int slotIndex)
    {
        var isNew = keys.Add(key, out slotIndex);
        if (Data.Length < keys.Capacity)
            Array.Resize(ref Data, keys.Capacity);

        Data[slotIndex] = value;
        return isNew;
    }

    public bool Remove(int key, [MaybeNullWhen(false)] out T lastValue)
    {
        lastValue = default;
        if (!keys.Remove(key, out var slotIndex))
            return false;

        lastValue = Data[slotIndex];
        Data[slotIndex] = default!;
        return true;
    }

    public bool Has(int key) => keys.Has(key);

    public bool TryGetValue(int key, [MaybeNullWhen(false)] out T value)
    {
        var slotIndex = TryGetIndex(key);
        value = slotIndex < 0 ? default : Data[slotIndex];
        return slotIndex >= 0;
    }

    public T? GetValueByKey(int key) => TryGetValue(key, out var value) ? value : default;

    /// <summary>The value itself, to be changed in place. There must be one.</summary>
    public ref T GetValueRefByKey(int key)
    {
        ref T value = ref TryGetValueRefByKey(key, out var exist);
        if (!exist)
            throw new KeyNotFoundException($"no {typeof(T).Name} under {key}");

        return ref value;
    }

    /// <summary>The reference leads nowhere when there is no value.</summary>
    public ref T TryGetValueRefByKey(int key, out bool exist)
    {
        var slotIndex = TryGetIndex(key);
        exist = slotIndex >= 0;
        if (exist)
            return ref Data[slotIndex];

        return ref Unsafe.NullRef<T>();
    }

    /// <summary>The index of the entry's slot, or -1.</summary>
    public int TryGetIndex(int key) => keys.TryGetIndex(key);

    /// <summary>-2 for the slot of a removed entry, -1 for one that none has had since the map was empty.</summary>
    public int GetKeyByIndex(int slotIndex) => keys.ValueAt(slotIndex);

    public T GetValueByIndex(int slotIndex) => Data[slotIndex];

    public void CopyTo(T[] array)
    {
        var count = 0;
        foreach (var slotIndex in this)
            array[count++] = Data[slotIndex];
    }

    public void Clear()
    {
        keys.Clear();
        Array.Clear(Data);
    }

    public Enumerator GetEnumerator() => new(keys);

    IEnumerator<int> IEnumerable<int>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(IntHashSet keys) : IEnumerator<int>
    {
        private IntHashSet.Enumerator inner = keys.GetEnumerator();

        public readonly int Current => inner.Place;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext() => inner.MoveNext();

        public void Reset() => inner.Reset();

        public readonly void Dispose()
        {
        }
    }
}
