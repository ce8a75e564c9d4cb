using System.Collections;

namespace ZeltFramework.Core;

/// <summary>Lets others read a list that goes on changing at its owner's.</summary>
public sealed class ReadonlyZeltList<T>(ZeltList<T> list) : IReadOnlyList<T>
{
    public T this[int index] => list[index];

    public int Count => list.Count;

    /// <summary>The list's own backing array; only its first <see cref="Count"/> slots are elements.</summary>
    public T[] Array => list.Data;

    public IEnumerator<T> GetEnumerator() => list.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
