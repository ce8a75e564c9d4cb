using System.Collections.Concurrent;

namespace ZeltFramework.Core;

/// <summary>
/// Asks its predicates in every update until they hold, then runs the queued actions. Actions come from any thread. Whoever makes
/// one calls its update.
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
