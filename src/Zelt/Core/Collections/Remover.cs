namespace ZeltFramework.Core;

/// <remarks>The removals are applied when the list's owner says so. The list keeps its order.</remarks>
[Documentation("Helpers", "Collects removals while the list is walked")]
public sealed class Remover<T>(ZeltList<T> concurrencyList)
{
    private readonly Queue<T> queue = new(8);

    public void Add(T element) => queue.Enqueue(element);

    /// <summary>Each queued element takes out its first equal one, if there is any.</summary>
    public void ProcessRemoving()
    {
        while (queue.TryDequeue(out var element))
            concurrencyList.Remove(element);
    }
}
