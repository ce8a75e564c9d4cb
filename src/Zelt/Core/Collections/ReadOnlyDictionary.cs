using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>
/// A read-only view of a dictionary, which shows later changes at once. Lets systems read what only the component may change.
/// </summary>
public sealed class ReadOnlyDictionary<K, V>(Dictionary<K, V> dict) : IReadOnlyDictionary<K, V> where K : notnull
{
    public V this[K key] => dict[key];

    public IEnumerable<K> Keys => dict.Keys;

    public IEnumerable<V> Values => dict.Values;

    public int Count => dict.Count;

    public bool ContainsKey(K key) => dict.ContainsKey(key);

    public bool TryGetValue(K key, [MaybeNullWhen(false)] out V value) => dict.TryGetValue(key, out value);

    public IEnumerator<KeyValuePair<K, V>> GetEnumerator() => dict.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
