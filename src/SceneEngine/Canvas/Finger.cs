using System.Numerics;

namespace SceneEngine;

/// <summary>Follows the pointer from press to release and brings its events to the scripts under it.</summary>
internal sealed class Finger(Canvases canvases, EngineLog log)
{
    /// <summary>As far as an unsteady finger moves in a tap. Beyond that whatever can be dragged takes the press from its buttons.</summary>
    private const float Slack = 16;

    private Script? _pressed, _dragged;
    private Vector2 _start, _last;
    private bool _canClick;

    public Script? Pressed => _canClick ? _pressed : null;

    public void Follow(Input input)
    {
        var moved = new PointerEvent(0, input.Pointer, input.Pointer - _last);
        _last = input.Pointer;
        if (input.WentDown) Press(moved with { Delta = default });
        else if (_pressed != null || _dragged != null) Move(moved);
        if (input.WentUp) Release(moved);
    }

    private void Press(PointerEvent press)
    {
        _start = press.Position;
        var under = canvases.At(press.Position);
        _dragged = Nearest<IDragListener>(under);
        _pressed = Nearest<IPointerListener>(under);
        _canClick = _pressed != null;
        Tell(_pressed, press, static (script, e) => ((IPointerListener)script).PointerDown(e));
    }

    private void Move(PointerEvent move)
    {
        if (!IsThere(_pressed)) _pressed = null;
        if (!IsThere(_dragged)) _dragged = null;
        if (_canClick) _canClick = _pressed != null && Nearest<IPointerListener>(canvases.At(move.Position)) == _pressed;
        if (_dragged is null || move.Delta == default) return;
        if (_dragged != _pressed && Vector2.Distance(_start, move.Position) > Slack) _canClick = false;
        Tell(_dragged, move, static (script, e) => ((IDragListener)script).PointerDrag(e));
    }

    private void Release(PointerEvent release)
    {
        var (pressed, isClick) = (_pressed, _canClick);
        (_pressed, _dragged, _canClick) = (null, null, false);
        Tell(pressed, release, static (script, e) => ((IPointerListener)script).PointerUp(e));
        if (isClick) Tell(pressed, release, static (script, e) => ((IPointerListener)script).PointerClick(e));
    }

    private void Tell(Script? script, PointerEvent what, Action<Script, PointerEvent> tell)
    {
        if (!IsThere(script)) return;
        try { tell(script!, what); }
        catch (Exception e) { log.Error($"pointer event of {script}", e); }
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
