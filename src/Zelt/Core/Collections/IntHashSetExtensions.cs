namespace ZeltFramework.Core;

public static class IntHashSetExtensions
{
    // A vacated slot refers to the one vacated before it by this number minus that slot's index.
    // The result is always below -1, the end of a bucket, so vacated slots can be recognised.
    private const int Vacated = -3;

    public static bool Has(this IntHashSet set, int key) => set.TryGetIndex(key) >= 0;

    /// <summary>The index of the number's slot, which it keeps until it is removed; -1 when the set does not contain it.</summary>
    public static int TryGetIndex(this IntHashSet set, int value)
    {
        var (buckets, slots, key) = (set.buckets, set.slots, value + 1);
        var place = buckets[value & (buckets.Length - 1)] - 1;
        while ((uint)place < (uint)slots.Length && slots[place].key != key)
            place = slots[place].next;

        return place;
    }

    /// <summary>False when the set contains the number already.</summary>
    public static bool Add(this IntHashSet set, int value) => set.Add(value, out _);

    /// <inheritdoc cref="Add(IntHashSet, int)"/>
    public static bool Add(this IntHashSet set, int value, out int place)
    {
        place = set.TryGetIndex(value);
        if (place >= 0)
            return false;

        if (set.freeIndex >= 0)
        {
            place = set.freeIndex;
            set.freeIndex = Vacated - set.slots[place].next;
        }
        else
        {
            if (set.lastIndex == set.slots.Length)
                Grow(set);
            place = set.lastIndex++;
        }

        Enter(set, value, place);
        set.length++;
        return true;
    }

    /// <summary>False when the set does not contain the number.</summary>
    public static bool Remove(this IntHashSet set, int value) => set.Remove(value, out _);

    /// <inheritdoc cref="Remove(IntHashSet, int)"/>
    public static bool Remove(this IntHashSet set, int value, out int place)
    {
        var slots = set.slots;
        ref var link = ref set.buckets[value & (set.buckets.Length - 1)];
        var before = -1;
        for (place = link - 1; place >= 0; before = place, place = slots[place].next)
        {
            if (slots[place].key != value + 1)
                continue;

            if (before < 0)
                link = slots[place].next + 1;
            else
                slots[before].next = slots[place].next;

            slots[place] = new() { key = -1, next = Vacated - set.freeIndex };
            set.freeIndex = place;
            if (--set.length == 0)
                (set.lastIndex, set.freeIndex) = (0, -1);

            return true;
        }

        return false;
    }

    /// <summary>Copies the numbers to the start of the array.</summary>
    public static void CopyTo(this IntHashSet set, int[] array)
    {
        var count = 0;
        foreach (var value in set)
            array[count++] = value;
    }

    public static void Clear(this IntHashSet set)
    {
        if (set.length == 0)
            return;

        Array.Clear(set.buckets);
        Array.Clear(set.slots, 0, set.lastIndex);
        (set.length, set.lastIndex, set.freeIndex) = (0, 0, -1);
    }

    private static void Enter(IntHashSet set, int value, int place)
    {
        ref var bucket = ref set.buckets[value & (set.buckets.Length - 1)];
        set.slots[place] = new() { key = value + 1, next = bucket - 1 };
        bucket = place + 1;
    }

    // The set only grows when no slot is vacated, so all slots can be entered in the new buckets.
    private static void Grow(IntHashSet set)
    {
        Array.Resize(ref set.slots, HashHelpers.ExpandCapacity(set.length) + 1);
        set.buckets = new int[set.slots.Length];
        for (var place = 0; place < set.lastIndex; place++)
            Enter(set, set.slots[place].key - 1, place);
    }
}
