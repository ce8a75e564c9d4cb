namespace ZeltFramework.Core;

/// <summary>One place in a table of whole numbers.</summary>
public struct IntHashMapSlot
{
    /// <summary>The number plus one; 0 as long as nobody has had the place, -1 when it is vacated.</summary>
    public int key;

    /// <summary>
    /// Where the next number of the same bucket stands; -1 ends. A vacated place leads to the one vacated before it, by a number below
    /// that, which tells the two apart whatever the key.
    /// </summary>
    public int next;
}
