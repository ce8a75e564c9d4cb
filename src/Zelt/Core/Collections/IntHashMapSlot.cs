namespace ZeltFramework.Core;

/// <summary>A slot in a hash table of whole numbers.</summary>
public struct IntHashMapSlot
{
    /// <summary>The number plus one; 0 in a slot that was never used, -1 in a vacated one.</summary>
    public int key;

    /// <summary>
    /// The index of the next slot in the same bucket; -1 at the end. In a vacated slot it is a
    /// number below -1 instead, which leads to the slot vacated before it.
    /// </summary>
    public int next;
}
