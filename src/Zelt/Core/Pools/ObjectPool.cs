using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace ZeltFramework.Core;

/// <remarks>The pool is as thread-safe as the collection that it is given.</remarks>
[Documentation("Helpers", "Zelt", "A pool of reusable objects, which creates a new one when it is empty")]
public sealed class ObjectPool<T>(Func<T> generator, IProducerConsumerCollection<T> collection)
    : ProducerConsumerCollectionBase<T>(collection)
{
    private readonly Func<T> generator = generator ?? throw new ArgumentNullException(nameof(generator));

    public ObjectPool(Func<T> generator) : this(generator, new ConcurrentQueue<T>())
    {
    }

    public void PutObject(T item) => base.TryAdd(item);

    public T GetObject() => base.TryTake(out var item) ? item : this.generator();

    public T[] ToArrayAndClear()
    {
        var items = new List<T>();
        while (base.TryTake(out var item))
            items.Add(item);

        return items.ToArray();
    }

    protected override bool TryAdd(T item)
    {
        PutObject(item);
        return true;
    }

    /// <summary>Always succeeds: creates a new object when the pool is empty.</summary>
    protected override bool TryTake([MaybeNullWhen(false)] out T item)
    {
        item = GetObject();
        return true;
    }
}
