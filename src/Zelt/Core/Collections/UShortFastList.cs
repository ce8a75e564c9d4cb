namespace ZeltFramework.Core;

/// <summary>A list of small whole numbers that tells who moved when it closes a gap.</summary>
/// <remarks>What other lists cannot do stands in <see cref="IntFastListExtensions"/>.</remarks>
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

    public new int[] ToArray() => Array.ConvertAll(base.ToArray(), static value => (int)value);
}
