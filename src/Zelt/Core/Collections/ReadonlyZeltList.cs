using System.Collections;

namespace ZeltFramework.Core;

/// <summary>A read-only view of a list, which shows later changes at once.</summary>
public sealed class ReadonlyZeltList<T>(ZeltList<T> list) : IReadOnlyList<T>
{
    public T this[int index] => list[index];

    public int Count => list.Count;

    /// <summary>The list's own array; only its first <see cref="Count"/> slots are elements.</summary>
    public T[] Array => list.Data;

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
