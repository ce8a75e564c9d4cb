using System.Collections.Concurrent;

namespace ZeltFramework.Core;

/// <summary>
/// In every update, calls each predicate that has not returned true yet, then runs all queued actions.
/// Actions can be added from any thread. The code that creates the module has to update it.
/// </summary>
public sealed class DispatchModule : IUpdatable
{
    private readonly List<Func<bool>> dispatchItems = new(4);
    private readonly Queue<Func<bool>> remove = new(4);
    private readonly ConcurrentQueue<Action?> actions = new();

    public void AddToDispatch(Func<bool> predicate) => dispatchItems.Add(predicate);

    public void AddToDispatch(Action? action) => actions.Enqueue(action);

    public void UpdateLocal()
    {
        var count = dispatchItems.Count;
        for (var i = 0; i < count; i++)
            if (dispatchItems[i]())
                remove.Enqueue(dispatchItems[i]);

        while (remove.TryDequeue(out var done))
            dispatchItems.Remove(done);
        while (actions.TryDequeue(out var action))
            action?.Invoke();
    }
}
