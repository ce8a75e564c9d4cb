using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The area of the screen in which a finger moves the stick. Reports the finger's place in design pixels.</summary>
public sealed class StickPanelWidget : Script, IPointerListener, IDragListener
{
    public event Action<Vector2>? PointerDown;

    public event Action<Vector2>? PointerUp;

    public event Action<Vector2>? Dragged;

    void IPointerListener.PointerDown(Touch touch) => PointerDown?.Invoke(touch.Position);

    void IPointerListener.PointerUp(Touch touch) => PointerUp?.Invoke(touch.Position);

    void IDragListener.PointerDrag(Touch touch) => Dragged?.Invoke(touch.Position);
}
