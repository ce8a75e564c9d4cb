namespace SceneEngine;

/// <summary>
/// Ordinary tasks on the game's thread. Whatever is awaited there goes on there, once a frame, between the scripts'
/// update and the movement of pictures.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly Clock clock;
    private readonly EngineLog log;
    private readonly Lock gate = new();
    private readonly List<Waiting> waits = [];
    private List<(SendOrPostCallback Callback, object? State)> posted = [], running = [];

    internal MainThread(Clock clock, EngineLog log) => (this.clock, this.log) = (clock, log);

    public Task NextFrame(CancellationToken stop = default) => Frames(1, stop);

    public Task Frames(int count, CancellationToken stop = default)
    {
        int frame = clock.Frame + count;
        return Until(() => clock.Frame >= frame, stop);
    }

    /// <summary>Waits so many seconds of the game's time; while the game is paused they do not pass.</summary>
    public Task Seconds(float seconds, CancellationToken stop = default)
    {
        // Half a frame of grace: sums of sixtieths never meet a whole second exactly.
        double end = clock.Now + seconds - Clock.FrameLength / 2;
        return Until(() => clock.Now >= end, stop);
    }

    /// <summary>Waits until the condition holds, asked once a frame and never at once.</summary>
    public Task Until(Func<bool> condition, CancellationToken stop = default)
    {
        var wait = new Waiting(condition, stop);
        waits.Add(wait);
        return wait.Done.Task;
    }

    /// <summary>For a task that nobody awaits: a failure is logged, an end by cancellation is none.</summary>
    public void Forget(Task task) => _ = Watch(task);

    public override void Post(SendOrPostCallback callback, object? state)
    {
        lock (gate) posted.Add((callback, state));
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Goes on with everything whose time has come. What is posted meanwhile waits for the next frame, so no loop can hold up this one.</summary>
    internal void Run()
    {
        lock (gate) (posted, running) = (running, posted);
        int waiting = waits.Count;
        for (int i = 0; i < waiting; i++) waits[i].Ask();
        foreach (var (callback, state) in running)
        {
            try { callback(state); }
            catch (Exception e) { log.Error("continuation of a task", e); }
        }
        running.Clear();
        waits.RemoveAll(static wait => wait.Done.Task.IsCompleted);
    }

    private async Task Watch(Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { log.Error("task", e); }
    }

    private sealed class Waiting(Func<bool> condition, CancellationToken stop)
    {
        public readonly TaskCompletionSource Done = new();

        public void Ask()
        {
            try
            {
                if (stop.IsCancellationRequested) Done.TrySetCanceled(stop);
                else if (condition()) Done.TrySetResult();
            }
            catch (Exception e) { Done.TrySetException(e); }
        }
    }
}
