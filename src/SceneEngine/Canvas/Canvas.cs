using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A layer of widgets over the scene, as large as the view. The objects below it are painted in the
/// order of the tree; a canvas among them is sorted by its own order.
/// </summary>
public sealed class Canvas : Script
{
    private int order;

    /// <summary>The part of the view that no camera hole or rounded corner covers: on a desktop all of it.</summary>
    public static Area SafeArea => new(Vector2.Zero, Camera.DesignSize);

    /// <summary>Canvases with a higher order lie on top, wherever they are in the tree.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (IsRunning)
                Engine.Canvases.Show(this);
        }
    }

    protected internal override void Awake()
    {
        if (Host.Get<CanvasRect>() is null)
            Host.Add<CanvasRect>().Begin(RectShape.View);
    }

    protected internal override void OnEnable() => Engine.Canvases.Show(this);
    protected internal override void OnDisable() => Engine.Canvases.Hide(this);
}
