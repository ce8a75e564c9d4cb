using System.Collections;

namespace ZeltFramework.Core;

/// <summary>
/// A set of whole numbers, each in a slot that it keeps. Enumerating goes slot by slot. A new number takes the slot vacated last,
/// or else a new one at the end; an empty set starts again at the first slot. The set may change while it is being enumerated.
/// </summary>
/// <remarks>The operations are in <see cref="IntHashSetExtensions"/>.</remarks>
public sealed class IntHashSet : IEnumerable<int>
{
    /// <summary>How many numbers the set contains.</summary>
    public int length;

    /// <summary>All slots from this index on are free.</summary>
    public int lastIndex;

    /// <summary>The slot vacated last, or -1.</summary>
    public int freeIndex = -1;

    /// <summary>
    /// For each bucket, the slot of its newest number plus one. Slots count from 1 here, so that a new array of zeros is an empty set.
    /// </summary>
    public int[] buckets;

    public IntHashMapSlot[] slots;

    public IntHashSet(int capacity = 0)
    {
        var size = HashHelpers.GetCapacity(capacity) + 1;
        buckets = new int[size];
        slots = new IntHashMapSlot[size];
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<int> IEnumerable<int>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(IntHashSet set) : IEnumerator<int>
    {
        private int index;

        public int Current { get; private set; }

        /// <summary>The slot index of <see cref="Current"/>.</summary>
        public readonly int Place => index - 1;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (index < set.lastIndex)
            {
                ref var slot = ref set.slots[index++];
                if (slot.next < -1)
                    continue;

                Current = slot.key - 1;
                return true;
            }

            return false;
        }

        public void Reset() => index = 0;

        public readonly void Dispose()
        {
        }
    }
}
