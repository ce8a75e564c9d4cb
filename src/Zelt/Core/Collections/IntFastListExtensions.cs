namespace ZeltFramework.Core;

public static class IntFastListExtensions
{
    /// <summary>Appends a zero, which is to be overwritten, and returns its index.</summary>
    public static int Add(this UShortFastList list) => list.Add(0);

    public static int Get(this UShortFastList list, int index) => list.Data[index];

    public static void Set(this UShortFastList list, int index, ushort value) => list.Data[index] = value;

    /// <summary>Fills the gap with the last number. False when the list is empty afterwards, so that nothing moved.</summary>
    public static bool RemoveAtSwap(this UShortFastList list, int index, out UShortFastList.ResultSwap swap)
    {
        var remains = list.RemoveAtSwap(index);
        swap = remains ? new(list.Count, index) : default;
        return remains;
    }

    /// <summary>Does nothing when the list does not contain the number.</summary>
    public static void RemoveSwap(this UShortFastList list, ushort value, out UShortFastList.ResultSwap swap) =>
        list.RemoveAtSwap(list.IndexOf(value), out swap);

    public static void Sort(this UShortFastList list) => list.Sort(0, list.Count);

    public static void Sort(this UShortFastList list, int index, int len) => Array.Sort(list.Data, index, len);
}
