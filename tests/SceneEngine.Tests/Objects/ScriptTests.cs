using SceneEngine;

namespace SceneEngine.Tests.Objects;

public sealed class ScriptTests : IDisposable
{
    private readonly GameEngine engine = new();
    private readonly List<string> calls = [];
    private readonly List<string> errors = [];

    public ScriptTests() => engine.Log.Written += (level, text) => { if (level == LogLevel.Error) errors.Add(text); };

    public void Dispose() => engine.Dispose();

    private class Diary(string name, List<string> calls) : Script
    {
        public Action<string>? On;

        private void Note(string callback)
        {
            calls.Add($"{name} {callback}");
            On?.Invoke(callback);
        }

        protected override void Awake() => Note("awake");
        protected override void OnEnable() => Note("enable");
        protected override void Start() => Note("start");
        protected override void FixedUpdate() => Note("fixed");
        protected override void Update() => Note("update");
        protected override void LateUpdate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");
        protected override void OnQuit() => Note("quit");
    }

    [ScriptOrder(-500)]
    private sealed class EarlyDiary(string name, List<string> calls) : Diary(name, calls);

    private void Expect(params string[] calls)
    {
        Assert.Equal(calls, this.calls);
        this.calls.Clear();
    }

    [Fact]
    public void A_frame_brings_each_callback_to_all_scripts_before_the_next_one()
    {
        var a = engine.Scene.Create("a").Add(new Diary("a", calls));
        a.On = call => { if (call == "update") engine.MainThread.NextFrame().ContinueWith(_ => calls.Add("awaited"), TaskContinuationOptions.ExecuteSynchronously); };
        var b = engine.Scene.Create("b").Add(new EarlyDiary("b", calls));
        Expect("a awake", "a enable", "b awake", "b enable");

        engine.Step();
        Expect("b start", "a start", "b update", "a update", "b late", "a late");
        a.On = null;
        engine.Step();
        Expect("b fixed", "a fixed", "b update", "a update", "awaited", "b late", "a late");

        engine.Clock.Scale = 0;
        b.Host.Destroy();
        engine.Step();
        Expect("b update", "a update", "b late", "a late", "b disable", "b destroy");

        engine.Quit();
        Expect("a quit", "a disable", "a destroy");
    }

    [Fact]
    public void An_inactive_tree_sleeps_until_its_parent_is_switched_on()
    {
        var parent = engine.Scene.Create("parent");
        parent.Active = false;
        engine.Scene.Create("late", parent).Add(new Diary("late", calls));
        engine.Scene.Create("early", parent).Add(new EarlyDiary("early", calls));
        engine.Step();
        Expect();

        parent.Active = true;
        Expect("early awake", "early enable", "late awake", "late enable");
        parent.Active = false;
        parent.Active = true;
        Expect("early disable", "late disable", "early enable", "late enable");
        engine.Step();
        Expect("early start", "late start", "early update", "late update", "early late", "late late");
    }

    [Fact]
    public void What_a_start_creates_is_started_before_the_first_update()
    {
        var first = engine.Scene.Create("first").Add(new Diary("first", calls));
        first.On = call => { if (call == "start") engine.Scene.Create("second").Add(new Diary("second", calls)); };
        calls.Clear();
        engine.Step();
        Expect("first start", "second awake", "second enable", "second start", "first update", "second update", "first late", "second late");
    }

    [Theory]
    [InlineData("awake")]
    [InlineData("start")]
    [InlineData("update")]
    [InlineData("destroy")]
    public void An_exception_ends_its_callback_and_nothing_else(string callback)
    {
        var clumsy = new Diary("clumsy", calls) { On = call => { if (call == callback) throw new InvalidOperationException("slipped"); } };
        engine.Scene.Create("shelf").Add(clumsy);
        engine.Scene.Create("other").Add(new Diary("other", calls));
        engine.Step();
        clumsy.Host.Destroy();
        engine.Step();

        Assert.NotEmpty(errors);
        Assert.All(errors, error => Assert.Matches("Diary on shelf.*slipped", error));
        Assert.Equal(2, calls.Count(call => call == "other late"));
        Assert.Contains("clumsy destroy", calls);
    }

    [Fact]
    public void A_destroyed_object_is_there_until_the_frame_ends_and_takes_its_children_along()
    {
        var parent = engine.Scene.Create("parent");
        var child = engine.Scene.Create("child", parent);
        var rescued = engine.Scene.Create("rescued", parent);
        var last = engine.Scene.Create("last", parent);
        parent.Destroy();
        rescued.SetParent(null);
        child.Add(new Diary("child", calls)).On = call => { if (call == "destroy") last.SetParent(null); };
        Assert.True(parent.Exists);
        engine.Step();
        Assert.Equal((false, false, true, true), (parent.Exists, child.Exists, rescued.Exists, last.Exists));
        Assert.Equal([rescued, last], engine.Scene.Roots);
    }

    [Fact]
    public void Look_ups_go_in_the_order_of_the_tree()
    {
        var root = engine.Scene.Create("root");
        var off = engine.Scene.Create("off", root);
        off.Active = false;
        var hidden = off.Add(new Diary("hidden", calls));
        var seen = engine.Scene.Create("seen", root).Add(new Diary("seen", calls));

        Assert.Null(root.Get<Diary>());
        Assert.Same(hidden, root.GetInTree<Diary>());
        Assert.Same(seen, root.GetInActiveTree<Diary>());
        var above = root.Add(new EarlyDiary("above", calls));
        Assert.Same(above, engine.Scene.Create("leaf", off).GetInParents<EarlyDiary>());
        List<Diary> all = [];
        root.GetAllInTree(all);
        Assert.Equal([above, hidden, seen], all);
    }
}
