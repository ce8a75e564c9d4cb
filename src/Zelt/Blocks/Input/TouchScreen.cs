using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Reports what fingers do on its rectangle. Places and distances are in design pixels unless stated otherwise.</summary>
public sealed class TouchScreen : Script, IPointerListener, IDragListener
{
    private const int MostFingers = 10;

    /// <summary>When a finger moves further than this part of the screen, it is a sweep and not a click.</summary>
    private const float ShortestSweep = 0.05f;

    /// <summary>The fingers in the order in which they came.</summary>
    private readonly List<TouchData> touches = new(MostFingers);

    private double beginDragTime;

    /// <summary>The last distance between two fingers; 0 until they have moved.</summary>
    private float lastZoomDistance;

    public event Action<Vector2>? PointerDown;

    public event Action<Vector2>? PointerUp;

    /// <summary>With the place where the finger was pressed.</summary>
    public event Action<Vector2>? PointerClick;

    /// <summary>
    /// Comes while only one finger is down: the place where it was pressed, and how far it has moved since the last call.
    /// </summary>
    public event Action<Vector2, Vector2>? Drag;

    /// <summary>By how much the distance between two fingers has grown.</summary>
    public event Action<float>? Zoom;

    /// <summary>
    /// The place where the finger was pressed, its way as a part of the screen, and the seconds since the last
    /// finger was pressed.
    /// </summary>
    public event Action<Vector2, Vector2, float>? Sweep;

    /// <summary>How far a finger has moved up, as a part of the screen's width.</summary>
    public event Action<float>? RotateVertical;

    /// <summary>How far a finger has moved to the right, as a part of the screen's width.</summary>
    public event Action<float>? RotateHorizontal;

    void IPointerListener.PointerDown(Touch touch)
    {
        if (touches.Count == MostFingers)
            return;

        touches.Add(new TouchData { PointerId = touch.Id, BeginTouchPos = touch.Position, TouchPos = touch.Position });
        beginDragTime = Engine.Clock.RealNow;
        PointerDown?.Invoke(touch.Position);
    }

    void IPointerListener.PointerUp(Touch touch)
    {
        var index = GetIndexOfTouch(touch.Id);
        if (index < 0)
            return;

        var begin = touches[index].BeginTouchPos;
        touches.RemoveAt(index);
        lastZoomDistance = 0;
        PointerUp?.Invoke(touch.Position);

        var way = (touch.Position - begin) / Camera.DesignSize;
        if (way.Length() > ShortestSweep)
            Sweep?.Invoke(begin, way, (float)(Engine.Clock.RealNow - beginDragTime));
        else
            PointerClick?.Invoke(begin);
    }

    void IDragListener.PointerDrag(Touch touch)
    {
        var index = GetIndexOfTouch(touch.Id);
        if (index < 0)
            return;

        var begin = touches[index].BeginTouchPos;
        touches[index] = touches[index] with { TouchPos = touch.Position };
        RotateVertical?.Invoke(touch.Delta.Y / Camera.DesignSize.X);
        RotateHorizontal?.Invoke(touch.Delta.X / Camera.DesignSize.X);
        if (touches.Count == 1)
            Drag?.Invoke(begin, touch.Delta);
        else if (touches.Count == 2)
            ChangeZoom(Vector2.Distance(touches[0].TouchPos, touches[1].TouchPos));
    }

    /// <summary>Forgets the fingers that are down, so nothing more is reported of them.</summary>
    protected override void OnDisable()
    {
        touches.Clear();
        lastZoomDistance = 0;
    }

    private void ChangeZoom(float distance)
    {
        var before = lastZoomDistance;
        lastZoomDistance = distance;
        if (before != 0)
            Zoom?.Invoke(distance - before);
    }

    private int GetIndexOfTouch(int pointerId)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].PointerId == pointerId)
                return i;
        }

        return -1;
    }

    private struct TouchData
    {
        public int PointerId;
        public Vector2 BeginTouchPos;
        public Vector2 TouchPos;
    }
}
