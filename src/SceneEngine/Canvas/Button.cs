namespace SceneEngine;

/// <summary>Tells of clicks on its rectangle and on what lies below it in the tree, and gives way a little while it is pressed.</summary>
public sealed class Button : Script, IPointerListener
{
    internal const float PressedScale = 0.95f;

    private int lastClick = -1;

    public event Action? Clicked;

    /// <summary>False switches the button off. It still covers what lies under it.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>A click would come if the pointer were let go now.</summary>
    public bool IsPressed => Engine.Canvases.IsPressed(this) && Works;

    internal CanvasRect Rect { get; private set; } = null!;

    protected internal override void Awake() => Rect = CanvasRect.Of(Host);

    /// <summary>Does what a player's click does. Two fingers, or a finger and a key, click once in a frame.</summary>
    public void Click()
    {
        if (!Works || Clicked is null || lastClick == Engine.Clock.Frame) return;
        lastClick = Engine.Clock.Frame;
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
