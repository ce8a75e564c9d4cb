using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <summary>Wraps another collection, so that a subclass can change how items are added and taken.</summary>
public abstract class ProducerConsumerCollectionBase<T>(IProducerConsumerCollection<T> contained) : IProducerConsumerCollection<T>
{
    private readonly IProducerConsumerCollection<T> contained = contained ?? throw new ArgumentNullException(nameof(contained));

    public int Count => this.contained.Count;

    public object SyncRoot => this.contained.SyncRoot;

    public bool IsSynchronized => this.contained.IsSynchronized;

    protected IProducerConsumerCollection<T> ContainedCollection => this.contained;

    public void CopyTo(T[] array, int index) => this.contained.CopyTo(array, index);

    public void CopyTo(Array array, int index) => this.contained.CopyTo(array, index);

    public T[] ToArray() => this.contained.ToArray();

    public IEnumerator<T> GetEnumerator() => this.contained.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    bool IProducerConsumerCollection<T>.TryAdd(T item) => TryAdd(item);

    bool IProducerConsumerCollection<T>.TryTake([MaybeNullWhen(false)] out T item) => TryTake(out item);

    protected virtual bool TryAdd(T item) => this.contained.TryAdd(item);

    protected virtual bool TryTake([MaybeNullWhen(false)] out T item) => this.contained.TryTake(out item);
}
