using System.Numerics;

namespace SceneEngine;

/// <summary>A script that shows something. Farther layers are painted first, then smaller orders, then older renderers.</summary>
public abstract class Renderer : Script
{
    [SortingLayer]
    public int SortingLayer { get; set; }

    public int SortingOrder { get; set; }
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>0 as drawn, 1 all white.</summary>
    public float Flash { get; set; }

    protected internal override void Awake() => Engine.Painting.Add(this);

    /// <param name="toDesign">Takes world units to design pixels.</param>
    public abstract void Paint(IPainter painter, in Matrix3x2 toDesign);

    /// <summary>The host's place in the picture's plane.</summary>
    protected Matrix3x2 Place
    {
        get
        {
            ref readonly var m = ref Host.ToWorld;
            return new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        }
    }
}
