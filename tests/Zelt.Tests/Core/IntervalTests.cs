using ZeltFramework.Core;

namespace Zelt.Tests.Core;

public class IntervalTests
{
    private static readonly TimeSpan LongWait = TimeSpan.FromMinutes(2);

    [Fact]
    public void An_interval_loop_first_waits_and_then_calls_until_it_is_removed()
    {
        var host = new SteppedHost();
        var loop = new GlobalUpdateSystem();
        loop.InitCustomUpdate(host);
        var calls = 0;
        var handler = new CustomUpdateHandler(0.5f, () => calls++);

        loop.Register(handler, true);
        Assert.Equal(0, calls);
        host.Step();
        host.Step();
        Assert.Equal(2, calls);
        Assert.Equal(1, handler.Elapsed);
        Assert.Equal(0.5f, host.Asked);

        loop.Register(handler, false);
        host.Step();
        Assert.Equal(2, calls);
    }

    [Fact]
    public void An_interval_call_that_throws_is_logged_and_its_loop_goes_on()
    {
        using var log = new CapturedLog();
        var host = new SteppedHost();
        var module = new UpdateModuleCustom(host);
        module.Register(new CustomUpdateCounterHandler(1, () => throw new InvalidOperationException("bad call")), true);
        host.Step();
        host.Step();
        Assert.Equal(2, log.Errors.Count);
    }

    [Fact]
    public void An_interval_needs_an_engine()
    {
        var loop = new GlobalUpdateSystem();
        var failure = Assert.Throws<InvalidOperationException>(() => loop.Register(new CustomUpdateHandler(1, () => { }), true));
        Assert.Contains(nameof(CustomUpdateHandler), failure.Message);
    }

    [Fact]
    public void Delayed_actions_that_end_together_all_run()
    {
        var module = new UpdateModuleReacts();
        var calls = new List<string>();
        var polls = 0;
        module.Register(new DelayedAction(0.25f, () => calls.Add("a")), true);
        module.Register(new DelayedAction(0.25f, () => calls.Add("b")), true);
        module.Register(new DelayedAction(0.5f, () => calls.Add("c")), true);
        module.Register(new AddUpdateWithPredicate(() => ++polls == 2), true);

        module.UpdateLocal(0.125f);
        Assert.Empty(calls);
        module.UpdateLocal(0.125f);
        Assert.Equal(["a", "b"], calls);
        module.UpdateLocal(0.25f);
        Assert.Equal(["a", "b", "c"], calls);
        Assert.Equal(2, polls);
    }

    [Fact]
    public void A_dispatched_predicate_is_asked_until_it_holds()
    {
        var module = new DispatchModule();
        var calls = new List<string>();
        module.AddToDispatch(() =>
        {
            calls.Add("asked");
            return calls.Count == 3;
        });
        module.AddToDispatch(() => calls.Add("action"));
        for (var i = 0; i < 4; i++)
            module.UpdateLocal();

        Assert.Equal(["asked", "action", "asked"], calls);
    }

    [Fact]
    public void A_worker_thread_calls_its_entries_again_and_again()
    {
        using var game = new TestGame();
        using var module = new UpdateModuleAsync();
        using var entry = new AsyncEntry { Owner = Entity.Get(game.World, "owner") };
        module.Register(entry, true);
        Assert.True(entry.Called.Wait(LongWait));
        Assert.NotEqual(Environment.CurrentManagedThreadId, entry.Thread);

        entry.Called.Reset();
        Assert.True(entry.Called.Wait(LongWait));
    }

    private sealed class SteppedHost : IEngineHost
    {
        private readonly List<TaskCompletionSource> waits = [];

        public float Asked { get; private set; }

        public int RandomBelow(int end) => 0;

        public Task Wait(float seconds, CancellationToken stop)
        {
            Asked = seconds;
            var wait = new TaskCompletionSource();
            waits.Add(wait);
            return wait.Task;
        }

        public void Step()
        {
            var over = waits.ToArray();
            waits.Clear();
            foreach (var wait in over)
                wait.SetResult();
        }
    }

    private sealed class AsyncEntry : IAsyncUpdatable, IDisposable
    {
        public readonly ManualResetEventSlim Called = new();

        public required Entity Owner { get; set; }

        public int Thread { get; private set; }

        public int IntervalInMilliseconds => 1;

        public void UpdateAsyncLocal()
        {
            Thread = Environment.CurrentManagedThreadId;
            Called.Set();
        }

        public void Dispose() => Called.Dispose();
    }
}
