/*
 * Wraps a producer-consumer collection and forwards calls to it, so counts, copies and enumeration
 * come straight from the wrapped one. Adding and taking through the interface go first to the
 * protected virtual TryAdd and TryTake, where a subclass can step in before the wrapped collection
 * is reached.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>A collection over another one, whose adding and taking a subclass may change.</summary>
public abstract class ProducerConsumerCollectionBase<T>(IProducerConsumerCollection<T> contained) : IProducerConsumerCollection<T>
{
    private readonly IProducerConsumerCollection<T> _contained = contained ?? throw new ArgumentNullException(nameof(contained));

    public int Count => _contained.Count;

    public object SyncRoot => _contained.SyncRoot;

    public bool IsSynchronized => _contained.IsSynchronized;

    protected IProducerConsumerCollection<T> ContainedCollection => _contained;

    public void CopyTo(T[] array, int index) => _contained.CopyTo(array, index);

    public void CopyTo(Array array, int index) => _contained.CopyTo(array, index);

    public T[] ToArray() => _contained.ToArray();

    public IEnumerator<T> GetEnumerator() => _contained.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Explicit, so that callers holding the interface, such as BlockingCollection, land in the
    /// subclass's override.
    /// </summary>
    bool IProducerConsumerCollection<T>.TryAdd(T item) => TryAdd(item);

    bool IProducerConsumerCollection<T>.TryTake([MaybeNullWhen(false)] out T item) => TryTake(out item);

    protected virtual bool TryAdd(T item) => _contained.TryAdd(item);

    protected virtual bool TryTake([MaybeNullWhen(false)] out T item) => _contained.TryTake(out item);
}
