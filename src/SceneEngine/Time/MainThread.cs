namespace SceneEngine;

/// <summary>
/// Ordinary tasks on the game's thread. Whatever is awaited there goes on there, once a frame, between the scripts'
/// update and the movement of pictures.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly Clock _clock;
    private readonly EngineLog _log;
    private readonly Lock _gate = new();
    private readonly List<Waiting> _waits = [];
    private List<(SendOrPostCallback Callback, object? State)> _posted = [], _running = [];

    internal MainThread(Clock clock, EngineLog log) => (_clock, _log) = (clock, log);

    public Task NextFrame(CancellationToken stop = default) => Frames(1, stop);

    public Task Frames(int count, CancellationToken stop = default)
    {
        int frame = _clock.Frame + count;
        return Until(() => _clock.Frame >= frame, stop);
    }

    /// <summary>Waits so many seconds of the game's time; while the game is paused they do not pass.</summary>
    public Task Seconds(float seconds, CancellationToken stop = default)
    {
        // Half a frame of grace: sums of sixtieths never meet a whole second exactly.
        double end = _clock.Now + seconds - Clock.FrameLength / 2;
        return Until(() => _clock.Now >= end, stop);
    }

    /// <summary>Waits until the condition holds, asked once a frame and never at once.</summary>
    public Task Until(Func<bool> condition, CancellationToken stop = default)
    {
        var wait = new Waiting(condition, stop);
        _waits.Add(wait);
        return wait.Done.Task;
    }

    /// <summary>Waits the interval, calls, and waits again, until it is stopped. A failing call is logged and the loop goes on.</summary>
    public async Task Every(float seconds, Action call, CancellationToken stop)
    {
        while (true)
        {
            await Seconds(seconds, stop);
            try { call(); }
            catch (Exception e) { _log.Error("interval call", e); }
        }
    }

    /// <summary>For a task that nobody awaits: a failure is logged, an end by cancellation is none.</summary>
    public void Forget(Task task) => _ = Watch(task);

    public override void Post(SendOrPostCallback callback, object? state)
    {
        lock (_gate) _posted.Add((callback, state));
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Goes on with everything whose time has come. What is posted meanwhile waits for the next frame, so no loop can hold up this one.</summary>
    internal void Run()
    {
        lock (_gate) (_posted, _running) = (_running, _posted);
        int waiting = _waits.Count;
        for (int i = 0; i < waiting; i++) _waits[i].Ask();
        foreach (var (callback, state) in _running)
        {
            try { callback(state); }
            catch (Exception e) { _log.Error("continuation of a task", e); }
        }
        _running.Clear();
        _waits.RemoveAll(static wait => wait.Done.Task.IsCompleted);
    }

    private async Task Watch(Task task)
    {
        try { await task; }
        catch (OperationCanceledException) { }
        catch (Exception e) { _log.Error("task", e); }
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
