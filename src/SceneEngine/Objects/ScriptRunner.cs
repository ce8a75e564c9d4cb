namespace SceneEngine;

/// <summary>Brings every script its callbacks, in the order of the frame.</summary>
internal sealed class ScriptRunner(EngineLog log)
{
    private readonly List<Script> _toStart = [], _all = [];
    private readonly List<Script> _fixed = [], _update = [], _move = [], _late = [];
    private readonly List<Script> _starting = [];
    private readonly Stack<List<Script>> _spareLists = [];
    private long _count;

    public void Add(Script script)
    {
        script.Kind = ScriptKind.Of(script.GetType());
        script.Number = _count++;
        _all.Add(script);
    }

    /// <summary>Compares what a script is with what it should be now, and sends awake, enable or disable.</summary>
    public void Refresh(Script script)
    {
        var host = script.Host;
        if (host.ActiveInTree && !script.IsAwake && host.Exists)
        {
            script.IsAwake = true;
            try { script.Awake(); }
            catch (Exception e) { Report(script, nameof(Script.Awake), e); }
        }
        // Awake may have switched the object or the script itself.
        bool running = script.Enabled && script.IsAwake && host.ActiveInTree && host.Exists;
        if (running == script.IsRunning) return;
        script.IsRunning = running;
        if (running)
        {
            if (!script.IsStarted) _toStart.Add(script);
            try { script.OnEnable(); }
            catch (Exception e) { Report(script, nameof(Script.OnEnable), e); }
        }
        else
        {
            try { script.OnDisable(); }
            catch (Exception e) { Report(script, nameof(Script.OnDisable), e); }
        }
    }

    /// <summary>Refreshes every script at and below the object, those with a smaller order number first.</summary>
    public void RefreshTree(SceneObject top)
    {
        // A callback may switch another tree meanwhile, so each call takes a list of its own.
        var scripts = _spareLists.Count > 0 ? _spareLists.Pop() : [];
        top.GetAllInTree(scripts);
        scripts.Sort(Earlier);
        foreach (var script in scripts) Refresh(script);
        scripts.Clear();
        _spareLists.Push(scripts);
    }

    /// <summary>Every start comes before the first update, also of those that a start brings into being.</summary>
    public void Start()
    {
        while (_toStart.Count > 0)
        {
            _starting.AddRange(_toStart);
            _toStart.Clear();
            _starting.Sort(Earlier);
            foreach (var script in _starting)
            {
                if (!script.IsRunning || script.IsStarted) continue;
                script.IsStarted = true;
                if (script.Kind.HasFixedUpdate) Enter(_fixed, script);
                if (script.Kind.HasUpdate) Enter(_update, script);
                if (script.Kind.HasMove) Enter(_move, script);
                if (script.Kind.HasLateUpdate) Enter(_late, script);
                try { script.Start(); }
                catch (Exception e) { Report(script, nameof(Script.Start), e); }
            }
            _starting.Clear();
        }
    }

    public void FixedUpdate() => Run(_fixed, nameof(Script.FixedUpdate), static script => script.FixedUpdate());
    public void Update() => Run(_update, nameof(Script.Update), static script => script.Update());
    public void Move() => Run(_move, nameof(Script.Move), static script => script.Move());
    public void LateUpdate() => Run(_late, nameof(Script.LateUpdate), static script => script.LateUpdate());

    public void Quit() => Tell(nameof(Script.OnQuit), static (script, _) => script.OnQuit(), false);
    public void Focus(bool hasFocus) => Tell(nameof(Script.OnFocus), static (script, on) => script.OnFocus(on), hasFocus);
    public void Pause(bool isPaused) => Tell(nameof(Script.OnPause), static (script, on) => script.OnPause(on), isPaused);

    public void Destroy(Script script)
    {
        if (!script.NeedsFarewell) return;
        try { script.OnDestroy(); }
        catch (Exception e) { Report(script, nameof(Script.OnDestroy), e); }
    }

    /// <summary>Drops the scripts of objects that are gone.</summary>
    public void Sweep()
    {
        foreach (var list in (ReadOnlySpan<List<Script>>)[_all, _toStart, _fixed, _update, _move, _late])
            list.RemoveAll(static script => !script.Host.Exists);
    }

    private void Run(List<Script> scripts, string callback, Action<Script> call)
    {
        foreach (var script in scripts)
        {
            if (!script.IsRunning) continue;
            try { call(script); }
            catch (Exception e) { Report(script, callback, e); }
        }
    }

    private void Tell(string notice, Action<Script, bool> send, bool value)
    {
        foreach (var script in _all.Where(s => s.IsAwake && s.Host.Exists).Order(Comparer<Script>.Create(Earlier)).ToArray())
        {
            try { send(script, value); }
            catch (Exception e) { Report(script, notice, e); }
        }
    }

    private static void Enter(List<Script> list, Script script)
    {
        int at = list.Count;
        while (at > 0 && Earlier(script, list[at - 1]) < 0) at--;
        list.Insert(at, script);
    }

    private static int Earlier(Script a, Script b) =>
        a.Kind.Order != b.Kind.Order ? a.Kind.Order.CompareTo(b.Kind.Order) : a.Number.CompareTo(b.Number);

    private void Report(Script script, string callback, Exception e) => log.Error($"{callback} of {script}", e);
}
