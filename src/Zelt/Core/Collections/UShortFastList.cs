namespace ZeltFramework.Core;

/// <summary>A list of small whole numbers that reports which element moved when a removed one's place was filled.</summary>
/// <remarks>The operations that other lists do not have are in <see cref="IntFastListExtensions"/>.</remarks>
public sealed class UShortFastList : ZeltList<ushort>
{
    /// <summary>The element moved from <paramref name="oldIndex"/> to <paramref name="newIndex"/>.</summary>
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

    public new int[] ToArray() => Array.ConvertAll(base.ToArray(), static value => (int)value);
}
