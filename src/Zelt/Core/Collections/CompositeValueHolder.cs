namespace ZeltFramework.Core;

/// <summary>A counter that refers to the next one, so that counters form a chain.</summary>
public interface ICompositeGetValue<T> where T : struct
{
    ICounter<T>? Current { get; set; }

    ICompositeGetValue<T>? Prev { get; set; }

    ICompositeGetValue<T>? Next { get; set; }
}

public sealed class CompositeValueHolder<T> : ICompositeGetValue<T>, ICounter where T : struct
{
    public ICounter<T>? Current { get; set; }

    public ICompositeGetValue<T>? Prev { get; set; }

    public ICompositeGetValue<T>? Next { get; set; }

    public int Id => Current!.Id;
}
