using System.Collections;

namespace ZeltFramework.Core;

/// <summary>The same view as <see cref="ReadonlyZeltList{T}"/> over a standard list.</summary>
public sealed class ReadonlyList<T>(List<T> list) : IReadOnlyList<T>
{
    public T this[int index] => list[index];

    public int Count => list.Count;

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
