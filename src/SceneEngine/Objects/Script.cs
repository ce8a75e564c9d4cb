namespace SceneEngine;

/// <summary>Behaviour on a scene object. Callbacks that a class does not override cost nothing.</summary>
/// <remarks>
/// Awake comes once, when the object first becomes active; Start before the first update; OnDestroy in the end. On a
/// <see cref="ReusableObject"/> all three come once for each of its users. An exception ends only the callback it came from: it is
/// logged with the script and its object, and the frame goes on.
/// </remarks>
public abstract class Script
{
    private bool enabled = true;

    /// <summary>The scene object that carries this script.</summary>
    public SceneObject Host { get; internal set; } = null!;

    public GameEngine Engine => Host.Engine;

    /// <summary>Switches this script alone; its object keeps its own flag.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (Host != null) Engine.Scripts.Refresh(this);
        }
    }

    /// <summary>True while the script is enabled and its object and all parents are active.</summary>
    public bool IsRunning { get; internal set; }

    internal bool IsAwake { get; set; }
    internal bool IsStarted { get; set; }
    internal long Number { get; set; }

    [field: Lasting]
    internal ScriptKind Kind { get; set; } = null!;

    /// <summary>It has its place among those that get the callbacks of each frame.</summary>
    [field: Lasting]
    internal bool IsInLoop { get; set; }

    /// <summary>The part of the engine that looks after scripts of this kind has it in its list.</summary>
    [field: Lasting]
    internal bool IsListed { get; set; }

    /// <summary>How often it has begun to run. Whoever waits for something of it sees whether it was switched off meanwhile.</summary>
    [field: Lasting]
    internal int Runs { get; set; }

    protected internal virtual void Awake() { }
    protected internal virtual void OnEnable() { }
    protected internal virtual void Start() { }
    protected internal virtual void FixedUpdate() { }
    protected internal virtual void Update() { }
    protected internal virtual void LateUpdate() { }

    /// <summary>How the engine's own moving pictures go on, between the continuations of tasks and the late update; never while the game is paused.</summary>
    internal virtual void Move() { }

    protected internal virtual void OnDisable() { }
    protected internal virtual void OnDestroy() { }

    /// <summary>Whether <see cref="OnDestroy"/> comes. A script that never woke has nothing to end, unless somebody used it all the same.</summary>
    protected internal virtual bool NeedsFarewell => IsAwake;

    protected internal virtual void OnQuit() { }
    protected internal virtual void OnFocus(bool hasFocus) { }
    protected internal virtual void OnPause(bool isPaused) { }

    public override string ToString() => Host is null ? GetType().Name : $"{GetType().Name} on {Host.Path}";
}

/// <summary>Scripts with a smaller number get each callback first; 0 when unmarked.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ScriptOrderAttribute(int order) : Attribute
{
    public int Order => order;
}
