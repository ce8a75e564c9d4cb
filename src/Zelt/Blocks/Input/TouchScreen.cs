using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>
/// Tells what the fingers on its rectangle do. Places and ways are in design pixels, unless they are said to be parts of the screen.
/// </summary>
public sealed class TouchScreen : Script, IPointerListener, IDragListener
{
    private const int MostFingers = 10;

    /// <summary>A finger that goes further between press and release has not clicked but swept, as a part of the screen.</summary>
    private const float ShortestSweep = 0.05f;

    /// <summary>In the order in which they came.</summary>
    private readonly List<TouchData> touches = new(MostFingers);

    private double beginDragTime;

    /// <summary>0 until two fingers have moved.</summary>
    private float lastZoomDistance;

    public event Action<Vector2>? PointerDown;

    public event Action<Vector2>? PointerUp;

    /// <summary>Where the finger came down.</summary>
    public event Action<Vector2>? PointerClick;

    /// <summary>The only finger has moved: where it came down, and how far it went since the last time.</summary>
    public event Action<Vector2, Vector2>? Drag;

    /// <summary>By how much the two fingers have moved apart.</summary>
    public event Action<float>? Zoom;

    /// <summary>Where the finger came down, its way as parts of the screen, and the seconds since any finger came down.</summary>
    public event Action<Vector2, Vector2, float>? Sweep;

    /// <summary>How far up a finger has moved, as a part of the screen's width.</summary>
    public event Action<float>? RotateVertical;

    /// <summary>How far to the right a finger has moved, as a part of the screen's width.</summary>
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

    /// <summary>Of the fingers that are down now nothing more is heard.</summary>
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
