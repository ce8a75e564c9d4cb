using System.Collections;

namespace ZeltFramework.Core;

/// <summary>
/// A set of whole numbers that is walked by place. A newcomer takes the place vacated last, or else the one behind all others;
/// a set that becomes empty starts again from the first. It may change while it is walked.
/// </summary>
public sealed class IndexSet : IEnumerable<int>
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

    public IndexSet(int capacity)
    {
        var size = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(capacity, 4));
        buckets = new int[size];
        places = new Place[size];
    }

    public int Count { get; private set; }

    public bool Contains(int value)
    {
        var places = this.places;
        // Buckets count places from 1, so that a new array is an empty set.
        for (var place = buckets[value & (buckets.Length - 1)] - 1; (uint)place < (uint)places.Length; place = places[place].Next)
        {
            if (places[place].Value == value)
                return true;
        }

        return false;
    }

    /// <summary>False when the set has the value already.</summary>
    public bool Add(int value)
    {
        if (Contains(value))
            return false;

        int place;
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
    public bool Remove(int value)
    {
        ref var link = ref buckets[value & (buckets.Length - 1)];
        var before = None;
        for (var place = link - 1; place != None; before = place, place = places[place].Next)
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

    private void Enter(int value, int place)
    {
        ref var bucket = ref buckets[value & (buckets.Length - 1)];
        places[place] = new Place { Value = value, Next = bucket - 1 };
        bucket = place + 1;
    }

    // Only a set without vacated places grows, so every place is entered anew.
    private void Grow()
    {
        Array.Resize(ref places, places.Length * 2);
        buckets = new int[places.Length];
        for (var place = 0; place < used; place++)
            Enter(places[place].Value, place);
    }

    public struct Enumerator(IndexSet set) : IEnumerator<int>
    {
        private int next;

        public int Current { get; private set; }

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
