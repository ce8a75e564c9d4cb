using System.Buffers;
using System.Numerics;

namespace Helpers;

/// <summary>
/// A short-lived list in a rented array, for copies and results that should not allocate memory. It
/// never grows. Keep one copy, pass it by reference, and release it exactly once.
/// </summary>
public struct ZeltPooledArray<T>
{
    private const int MinimumLength = 64;

    public T[] Items;
    public int count;

    /// <param name="count">The largest number of items that will be added.</param>
    public static ZeltPooledArray<T> GetArray(int count) => new()
    {
        Items = ArrayPool<T>.Shared.Rent(Math.Max(MinimumLength, (int)BitOperations.RoundUpToPowerOf2((uint)count))),
    };

    public static ZeltPooledArray<T> GetCopy(ZeltPooledArray<T> copyFrom) => GetCopy(copyFrom.Items.AsSpan(0, copyFrom.count));

    public static ZeltPooledArray<T> GetCopy(T[] copyFrom) => GetCopy(copyFrom.AsSpan());

    public static ZeltPooledArray<T> GetCopy(ReadOnlySpan<T> items)
    {
        var copy = GetArray(items.Length);
        items.CopyTo(copy.Items);
        copy.count = items.Length;
        return copy;
    }

    public readonly int Count => count;

    public void Add(T element)
    {
        if (count >= Items.Length)
            throw new OverflowException("pooled array not so big");

        Items[count++] = element;
    }

    public readonly bool Contains(T element)
    {
        for (var i = 0; i < count; i++)
            if (EqualityComparer<T>.Default.Equals(Items[i], element))
                return true;

        return false;
    }

    public readonly T? FirstOrDefault(Func<T, bool> func)
    {
        for (var i = 0; i < count; i++)
            if (func(Items[i]))
                return Items[i];

        return default;
    }

    public readonly void Release() => ArrayPool<T>.Shared.Return(Items, clearArray: true);

    public readonly void Dispose() => Release();
}
