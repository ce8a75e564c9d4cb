using System.Collections;

namespace ZeltFramework.Core;

/// <summary>
/// A set of whole numbers that is walked by place. A newcomer takes the place vacated last, or else the one behind all others;
/// a set that becomes empty starts again from the first. It may change while it is walked.
/// </summary>
/// <remarks>What it can do stands in <see cref="IntHashSetExtensions"/>.</remarks>
public sealed class IntHashSet : IEnumerable<int>
{
    /// <summary>How many numbers there are.</summary>
    public int length;

    /// <summary>The places behind are free since the set was empty.</summary>
    public int lastIndex;

    /// <summary>The place vacated last, or -1.</summary>
    public int freeIndex = -1;

    /// <summary>Where the newest number of each bucket stands, counted from 1, so that a new array is an empty set.</summary>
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

        /// <summary>The place of <see cref="Current"/>.</summary>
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
