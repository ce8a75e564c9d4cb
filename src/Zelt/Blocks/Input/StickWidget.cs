using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>The knob of a stick. It lies in the stick's base, and the base in the area in which it may follow the finger.</summary>
public sealed class StickWidget : Script
{
    [Stored] private bool fixedPosition = false;

    private CanvasRect parent = null!;
    private CanvasRect controlArea = null!;
    private Vector2 startPos;

    public CanvasRect Rect { get; private set; } = null!;

    /// <summary>How far the stick is pushed: 1 is the end of its way.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>The middle of the base, in design pixels.</summary>
    public Vector2 Center
    {
        get
        {
            var (bottomLeft, _, topRight, _) = parent.Corners;
            return (bottomLeft + topRight) / 2;
        }
    }

    /// <summary>Brings the middle of the base under the finger.</summary>
    public void SetPosition(Vector2 screenPosition)
    {
        Rect.AnchoredPosition = Vector2.Zero;
        if (!fixedPosition)
            parent.Host.Position += new Vector3(screenPosition - Center, 0);
    }

    /// <summary>Moves the base as far as the area allows.</summary>
    public void UpdatePosition(Vector2 delta)
    {
        if (!fixedPosition)
            parent.AnchoredPosition = Vector2.Clamp(parent.AnchoredPosition + delta, -controlArea.Size * parent.AnchorMax, controlArea.Size);
    }

    public void RestorePosition()
    {
        Delta = Vector2.Zero;
        Rect.AnchoredPosition = Vector2.Zero;
        if (!fixedPosition)
            parent.AnchoredPosition = startPos;
    }

    protected override void Awake()
    {
        Rect = Host.Get<CanvasRect>()!;
        parent = Host.Parent!.Get<CanvasRect>()!;
        controlArea = parent.Host.Parent!.Get<CanvasRect>()!;
        startPos = parent.AnchoredPosition;
    }

    /// <summary>Whoever gets the stick next finds it at rest.</summary>
    protected override void OnDisable() => RestorePosition();
}
