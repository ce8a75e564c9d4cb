namespace ZeltFramework.Core;

public static class IntFastListExtensions
{
    /// <summary>Appends a zero, to be set later, and tells its index.</summary>
    public static int Add(this UShortFastList list) => list.Add(0);

    public static int Get(this UShortFastList list, int index) => list.Data[index];

    public static void Set(this UShortFastList list, int index, ushort value) => list.Data[index] = value;

    /// <summary>Moves the last number into the hole. False when the only one is removed and nothing moves.</summary>
    public static bool RemoveAtSwap(this UShortFastList list, int index, out UShortFastList.ResultSwap swap)
    {
        var remains = list.RemoveAtSwap(index);
        swap = remains ? new(list.Count, index) : default;
        return remains;
    }

    /// <summary>Does nothing when the number isn't there.</summary>
    public static void RemoveSwap(this UShortFastList list, ushort value, out UShortFastList.ResultSwap swap) =>
        list.RemoveAtSwap(list.IndexOf(value), out swap);

    public static void Sort(this UShortFastList list) => list.Sort(0, list.Count);

    public static void Sort(this UShortFastList list, int index, int len) => Array.Sort(list.Data, index, len);
}
