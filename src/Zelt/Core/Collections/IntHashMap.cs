using System.Collections;

namespace ZeltFramework.Core;

/// <summary>
/// A dictionary with whole numbers as keys. An entry keeps its slot until it is removed, so the slot's
/// index can be stored to find the value again without a search. Enumerating the map gives these indexes.
/// </summary>
/// <remarks>The operations are in <see cref="IntHashMapExtensions"/>.</remarks>
public sealed class IntHashMap<T> : IEnumerable<int>
{
    /// <summary>The values, by slot index.</summary>
    public T[] Data;

    internal readonly IntHashSet keys;

    public IntHashMap(int capacity)
    {
        keys = new IntHashSet(capacity);
        Data = new T[keys.slots.Length];
    }

    public int Count => keys.length;

    public int Capacity => Data.Length;

    /// <summary>A key's bucket is the key AND this number.</summary>
    public int CapacityMinusOne => Capacity - 1;

    /// <inheritdoc cref="IntHashSet.lastIndex"/>
    public int LastIndex => keys.lastIndex;

    /// <inheritdoc cref="IntHashSet.freeIndex"/>
    public int FreeIndex => keys.freeIndex;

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
