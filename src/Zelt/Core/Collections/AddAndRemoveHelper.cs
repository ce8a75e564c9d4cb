namespace ZeltFramework.Core;

/// <remarks>Removals are applied first, so an element that is both removed and added ends up in the list.</remarks>
[Documentation("Helpers", "Collects additions and removals while a loop goes through the list, and applies them afterwards")]
public sealed class AddAndRemoveHelper<T>(ZeltList<T> concurrencyList)
{
    private readonly Queue<T> add = new(8);
    private readonly Queue<T> remove = new(8);

    public void Add(T element) => add.Enqueue(element);

    public void Remove(T element) => remove.Enqueue(element);

    public void Process()
    {
        while (remove.TryDequeue(out var element))
            concurrencyList.Remove(element);
        while (add.TryDequeue(out var element))
            concurrencyList.Add(element);
    }
}
