namespace SceneEngine;

/// <summary>
/// Runs ordinary tasks on the game's thread. Code after an await continues there once a frame,
/// between the scripts' update and their late update.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly Clock clock;
    private readonly EngineLog log;
    private readonly Lock gate = new();
    private readonly List<Waiting> waits = [];
    private List<(SendOrPostCallback Callback, object? State)> posted = [], running = [];

    internal MainThread(Clock clock, EngineLog log) => (this.clock, this.log) = (clock, log);

    public Task NextFrame() => Frames(1);

    public Task Frames(int count)
    {
        var frame = clock.Frame + count;
        return Until(() => clock.Frame >= frame);
    }

    /// <summary>Waits that many seconds of the game's time, which stands still while the game is paused.</summary>
    public Task Seconds(float seconds, CancellationToken stop = default)
    {
        // Half a frame of tolerance: frames of a sixtieth of a second never add up to exactly a whole second.
        var end = clock.Now + seconds - Clock.FrameLength / 2;
        return Until(() => clock.Now >= end, stop);
    }

    /// <summary>
    /// Waits until the condition holds. It is checked once a frame, after the scripts' update, and never during this call.
    /// </summary>
    public Task Until(Func<bool> condition, CancellationToken stop = default)
    {
        var wait = new Waiting(condition, stop);
        waits.Add(wait);
        return wait.Done.Task;
    }

    /// <summary>For a task that nobody awaits: a failure is logged, a cancellation is not.</summary>
    public void Forget(Task task) => _ = Watch(task);

    public override void Post(SendOrPostCallback callback, object? state)
    {
        lock (gate)
            posted.Add((callback, state));
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Continues every task that is due. Work that is posted meanwhile waits for the next frame, so
    /// that an endless loop of tasks cannot stop the game.
    /// </summary>
    internal void Run()
    {
        lock (gate)
            (posted, running) = (running, posted);
        var waiting = waits.Count;
        for (var i = 0; i < waiting; i++)
            waits[i].Ask();
        foreach (var (callback, state) in running)
        {
            try
            {
                callback(state);
            }
            catch (Exception e)
            {
                log.Error("continuation of a task", e);
            }
        }

        running.Clear();
        waits.RemoveAll(static wait => wait.Done.Task.IsCompleted);
    }

    private async Task Watch(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
        }
        catch (Exception e)
        {
            log.Error("task", e);
        }
    }

    private sealed class Waiting(Func<bool> condition, CancellationToken stop)
    {
        public readonly TaskCompletionSource Done = new();

        public void Ask()
        {
            try
            {
                if (stop.IsCancellationRequested)
                    Done.TrySetCanceled(stop);
                else if (condition())
                    Done.TrySetResult();
            }
            catch (Exception e)
            {
                Done.TrySetException(e);
            }
        }
    }
}
