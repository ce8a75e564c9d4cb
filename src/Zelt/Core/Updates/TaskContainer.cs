namespace ZeltFramework.Core;

/// <summary>A worker thread that calls its entries, waits, and calls them again. Starts with its construction.</summary>
public sealed class TaskContainer
{
    private readonly CancellationTokenSource cancellation = new();
    private readonly Lock gate = new();

    // The worker alone changes the list, under the lock; so it may walk it without.
    private readonly List<IAsyncUpdatable> updatableAsyncs = new(16);
    private readonly Queue<IAsyncUpdatable> addQueue = new(16);
    private readonly Queue<IAsyncUpdatable> removeQueue = new(16);

    public TaskContainer(int ms = 20)
    {
        TimeDelay = ms;
        Task.Factory.StartNew(Loop, cancellation.Token, TaskCreationOptions.LongRunning, TaskScheduler.Default);
    }

    /// <summary>Milliseconds between two rounds.</summary>
    public int TimeDelay { get; set; }

    public void AddToUpdate(IAsyncUpdatable updatable)
    {
        lock (gate)
            if (!updatableAsyncs.Contains(updatable))
                addQueue.Enqueue(updatable);
    }

    /// <summary>Takes out what runs already; an entry that still waits for its first round stays.</summary>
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
