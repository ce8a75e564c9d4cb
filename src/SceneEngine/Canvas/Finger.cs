using System.Numerics;

namespace SceneEngine;

/// <summary>Follows one finger from press to release and brings its events to the scripts under it.</summary>
internal sealed class Finger(Canvases canvases, EngineLog log, int id)
{
    /// <summary>An unsteady finger may move so far in a tap. Beyond that whatever can be dragged takes it from the buttons on it.</summary>
    private const float Slack = 16;

    private Script? _listener, _dragged;
    private Vector2 _start;
    private bool _stayed;

    public int Id => id;

    /// <summary>The listener that would get a click if the finger were lifted now.</summary>
    public Script? Pressed => _stayed ? _listener : null;

    public void ForgetClick() => _stayed = false;

    public void Follow(Touch touch)
    {
        if (touch.WentDown) Press(touch);
        else Move(touch);
        if (touch.WentUp) Release(touch);
    }

    private void Press(Touch touch)
    {
        var under = canvases.At(touch.Position);
        _listener = Nearest<IPointerListener>(under);
        _dragged = Nearest<IDragListener>(under);
        (_start, _stayed) = (touch.Position, true);
        Tell(_listener, touch, static (script, touch) => ((IPointerListener)script).PointerDown(touch));
    }

    private void Move(Touch touch)
    {
        // What was switched off meanwhile hears no more of this finger, even if it comes back.
        if (!IsThere(_listener)) _listener = null;
        if (!IsThere(_dragged)) _dragged = null;
        if (_listener != null && _stayed) _stayed = Nearest<IPointerListener>(canvases.At(touch.Position)) == _listener;
        if (_dragged is null || touch.Delta == default) return;
        if (_dragged != _listener && Vector2.Distance(_start, touch.Position) > Slack) _stayed = false;
        Tell(_dragged, touch, static (script, touch) => ((IDragListener)script).PointerDrag(touch));
    }

    private void Release(Touch touch)
    {
        var (listener, stayed) = (_listener, _stayed);
        _listener = _dragged = null;
        Tell(listener, touch, static (script, touch) => ((IPointerListener)script).PointerUp(touch));
        if (stayed) Tell(listener, touch, static (script, touch) => ((IPointerListener)script).PointerClick(touch));
    }

    private void Tell(Script? script, Touch touch, Action<Script, Touch> tell)
    {
        if (!IsThere(script)) return;
        try { tell(script!, touch); }
        catch (Exception e) { log.Error($"touch of {script}", e); }
    }

    private static Script? Nearest<T>(SceneObject? host) where T : class
    {
        for (; host != null; host = host.Parent)
            for (int i = 0; i < host.Scripts.Count; i++)
                if (host.Scripts[i] is T and Script { IsRunning: true } script) return script;
        return null;
    }

    /// <summary>False also for what a callback of this frame destroyed.</summary>
    private static bool IsThere(Script? script) => script is { IsRunning: true, Host.IsLeaving: false };
}
