using System.Collections;

namespace ZeltFramework.Core;

/// <summary>
/// A set of whole numbers that is walked by place. A newcomer takes the place vacated last, or else the one behind all others;
/// a set that becomes empty starts again from the first. It may change while it is walked.
/// </summary>
public sealed class IntHashSet : IEnumerable<int>
{
    // An occupied place links to the next one of its bucket (-1 ends), a vacated one to the place vacated before it.
    // The latter is stored below this mark, which tells the two apart.
    private const int Vacated = -3;
    private const int None = -1;

    private int[] buckets;
    private Place[] places;
    private int used;
    private int vacatedLast = None;

    private struct Place
    {
        public int Value;
        public int Next;
    }

    public IntHashSet(int capacity = 0)
    {
        var size = HashHelpers.GetCapacity(capacity) + 1;
        buckets = new int[size];
        places = new Place[size];
    }

    public int Count { get; private set; }

    /// <summary>How many places there are, taken or not.</summary>
    public int Capacity => places.Length;

    public bool Has(int value) => TryGetIndex(value) != None;

    /// <summary>The value's place, which it keeps until it leaves; -1 when the set doesn't have it.</summary>
    public int TryGetIndex(int value)
    {
        var places = this.places;
        // Buckets count places from 1, so that a new array is an empty set.
        var place = buckets[value & (buckets.Length - 1)] - 1;
        while ((uint)place < (uint)places.Length && places[place].Value != value)
            place = places[place].Next;

        return place;
    }

    /// <summary>False when the set has the value already.</summary>
    public bool Add(int value) => Add(value, out _);

    /// <inheritdoc cref="Add(int)"/>
    public bool Add(int value, out int place)
    {
        place = TryGetIndex(value);
        if (place != None)
            return false;

        if (vacatedLast != None)
        {
            place = vacatedLast;
            vacatedLast = Vacated - places[place].Next;
        }
        else
        {
            if (used == places.Length)
                Grow();
            place = used++;
        }

        Enter(value, place);
        Count++;
        return true;
    }

    /// <summary>False when the set doesn't have the value.</summary>
    public bool Remove(int value) => Remove(value, out _);

    /// <inheritdoc cref="Remove(int)"/>
    public bool Remove(int value, out int place)
    {
        ref var link = ref buckets[value & (buckets.Length - 1)];
        var before = None;
        for (place = link - 1; place != None; before = place, place = places[place].Next)
        {
            if (places[place].Value != value)
                continue;

            if (before == None)
                link = places[place].Next + 1;
            else
                places[before].Next = places[place].Next;

            places[place].Next = Vacated - vacatedLast;
            vacatedLast = place;
            if (--Count == 0)
            {
                used = 0;
                vacatedLast = None;
            }

            return true;
        }

        return false;
    }

    public void CopyTo(int[] array)
    {
        var count = 0;
        foreach (var value in this)
            array[count++] = value;
    }

    public void Clear()
    {
        if (Count == 0)
            return;

        Array.Clear(buckets);
        Count = 0;
        used = 0;
        vacatedLast = None;
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<int> IEnumerable<int>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>-1 for a place that is free since the set was empty, -2 for a vacated one.</summary>
    internal int ValueAt(int place) => place >= used ? -1 : places[place].Next < None ? -2 : places[place].Value;

    private void Enter(int value, int place)
    {
        ref var bucket = ref buckets[value & (buckets.Length - 1)];
        places[place] = new Place { Value = value, Next = bucket - 1 };
        bucket = place + 1;
    }

    // Only a set without vacated places grows, so every place is entered anew.
    private void Grow()
    {
        Array.Resize(ref places, HashHelpers.ExpandCapacity(Count) + 1);
        buckets = new int[places.Length];
        for (var place = 0; place < used; place++)
            Enter(places[place].Value, place);
    }

    public struct Enumerator(IntHashSet set) : IEnumerator<int>
    {
        private int next;

        public int Current { get; private set; }

        /// <summary>The place of <see cref="Current"/>.</summary>
        public readonly int Place => next - 1;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (next < set.used)
            {
                ref var place = ref set.places[next++];
                if (place.Next < None)
                    continue;

                Current = place.Value;
                return true;
            }

            return false;
        }

        public void Reset() => next = 0;

        public readonly void Dispose()
        {
        }
    }
}
