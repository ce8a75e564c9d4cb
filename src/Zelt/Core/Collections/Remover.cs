namespace ZeltFramework.Core;

/// <remarks>The removals are applied when <see cref="ProcessRemoving"/> is called. The list keeps its order.</remarks>
[Documentation("Helpers", "Collects removals while a loop goes through the list, and applies them afterwards")]
public sealed class Remover<T>(ZeltList<T> concurrencyList)
{
    private readonly Queue<T> queue = new(8);

    public void Add(T element) => queue.Enqueue(element);

    /// <summary>Removes the first equal element for each one that was queued.</summary>
    public void ProcessRemoving()
    {
        while (queue.TryDequeue(out var element))
            concurrencyList.Remove(element);
    }
}
