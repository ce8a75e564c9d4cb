using System.Collections;

namespace ZeltFramework.Core;

/// <summary>A read-only view of a standard list, which shows later changes at once.</summary>
public sealed class ReadonlyList<T>(List<T> list) : IReadOnlyList<T>
{
    public T this[int index] => list[index];

    public int Count => list.Count;

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
