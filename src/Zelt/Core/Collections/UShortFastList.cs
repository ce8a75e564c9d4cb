namespace ZeltFramework.Core;

/// <summary>A list of small whole numbers that tells who moved when it closes a gap.</summary>
public sealed class UShortFastList : ZeltList<ushort>
{
    /// <summary>What stood at <paramref name="oldIndex"/> stands at <paramref name="newIndex"/> now.</summary>
    public readonly record struct ResultSwap(int oldIndex, int newIndex);

    public UShortFastList() : this(3)
    {
    }

    public UShortFastList(int capacity) : base(capacity < 1 ? 8 : capacity)
    {
    }

    public UShortFastList(UShortFastList other) : base(other)
    {
    }

    /// <summary>Appends a zero, to be set later, and tells its index.</summary>
    public int Add() => Add(0);

    /// <summary>Moves the last number into the hole. False when the only one is removed and nothing moves.</summary>
    public bool RemoveAtSwap(int index, out ResultSwap swap)
    {
        var remains = RemoveAtSwap(index);
        swap = remains ? new ResultSwap(Count, index) : default;
        return remains;
    }

    /// <summary>Does nothing when the number isn't there.</summary>
    public void RemoveSwap(ushort value, out ResultSwap swap) => RemoveAtSwap(IndexOf(value), out swap);

    public void Sort() => Sort(0, Count);

    public void Sort(int index, int len) => Array.Sort(Data, index, len);
}
