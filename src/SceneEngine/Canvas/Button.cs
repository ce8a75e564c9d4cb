namespace SceneEngine;

/// <summary>Tells of clicks on its rectangle and on what lies below it in the tree, and gives way a little while it is pressed.</summary>
public sealed class Button : Script, IPointerListener
{
    private const float PressedScale = 0.94f, SecondsDown = 0.05f, SecondsUp = 0.1f;

    private float depth; // 0 when nobody presses it, 1 when it has given way
    private int lastClick = -1;

    public event Action? Clicked;

    /// <summary>False switches the button off. It still covers what lies under it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>A click would come if the pointer were let go now.</summary>
    public bool IsPressed => Engine.Canvases.IsPressed(this) && Works;

    internal CanvasRect Rect { get; private set; } = null!;

    /// <summary>How large it is shown.</summary>
    internal float Look => 1 - (1 - PressedScale) * depth;

    protected internal override void Awake() => Rect = CanvasRect.Of(Host);

    protected internal override void OnDisable() => depth = 0;

    protected internal override void Update() =>
        depth = Math.Clamp(depth + (IsPressed ? Clock.FrameLength / SecondsDown : -Clock.FrameLength / SecondsUp), 0, 1);

    /// <summary>Does what a player's click does. Two fingers, or a finger and a key, click once in a frame.</summary>
    public void Click()
    {
        if (!Works || Clicked is null || lastClick == Engine.Clock.Frame) return;
        lastClick = Engine.Clock.Frame;
        Engine.Canvases.TellClick();
        foreach (var listener in Delegate.EnumerateInvocationList(Clicked))
        {
            try { listener(); }
            catch (Exception e) { Engine.Log.Error($"click on {Host}", e); }
        }
    }

    void IPointerListener.PointerClick(Touch touch) => Click();

    private bool Works
    {
        get
        {
            if (!Interactable || !IsRunning) return false;
            for (var above = Host; above != null; above = above.Parent)
                if (above.Get<CanvasGroup>() is { Interactable: false, IsRunning: true }) return false;
            return true;
        }
    }
}
