namespace ZeltFramework.Core;

/// <summary>
/// A worker thread that calls its objects, waits, and calls them again. It starts when it is created, and ends for good when one of the
/// objects throws.
/// </summary>
public sealed class TaskContainer
{
    private readonly CancellationTokenSource cancellation = new();
    private readonly Lock gate = new();

    // Only the worker thread changes this list, while holding the lock. So the worker may read it without the lock.
    private readonly List<IAsyncUpdatable> updatableAsyncs = new(16);
    private readonly Queue<IAsyncUpdatable> addQueue = new(16);
    private readonly Queue<IAsyncUpdatable> removeQueue = new(16);

    public TaskContainer(int ms = 20)
    {
        TimeDelay = ms;
        Task.Factory.StartNew(Loop, cancellation.Token, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Milliseconds between two rounds of calls.</summary>
    public int TimeDelay { get; set; }

    public void AddToUpdate(IAsyncUpdatable updatable)
    {
        lock (gate)
            if (!updatableAsyncs.Contains(updatable))
                addQueue.Enqueue(updatable);
    }

    /// <summary>Removes an object that is being called already. One that was only just added stays.</summary>
    public void RemoveFromUpdate(IAsyncUpdatable updatable)
    {
        lock (gate)
            if (updatableAsyncs.Contains(updatable))
                removeQueue.Enqueue(updatable);
    }

    public void Cancel() => cancellation.Cancel();

    private void Loop()
    {
        try
        {
            do
            {
                ApplyEdits();
                foreach (var updatable in updatableAsyncs)
                    if (updatable.Owner.IsAlive)
                        updatable.UpdateAsyncLocal();
            }
            while (!cancellation.Token.WaitHandle.WaitOne(TimeDelay));
        }
        catch (Exception exception)
        {
            ZeltDebug.LogError($"updates every {TimeDelay} ms ended: {exception}");
        }
    }

    private void ApplyEdits()
    {
        lock (gate)
        {
            while (addQueue.TryDequeue(out var added))
                if (!updatableAsyncs.Contains(added) && added.Owner.IsAlive)
                    updatableAsyncs.Add(added);
            while (removeQueue.TryDequeue(out var removed))
                updatableAsyncs.Remove(removed);
        }
    }
}
