using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>
/// What stays on the wall while its gun turns: a plate behind all guns, and an arm with the bolt on which this one turns. Lazy tongs push the arm out.
/// </summary>
public sealed class GunBracket : Script
{
    [Stored] private Renderer plate = null!;
    [Stored] private Renderer arm = null!;

    /// <summary>Moves with the arm, but lies before the gun, which hides that.</summary>
    [Stored] private Renderer bolt = null!;

    /// <summary>The bars of the tongs, from the wall to the arm: half a pair, whole pairs that cross, and half a pair.</summary>
    [Stored] private Renderer[] tongs = [];

    /// <summary>Units from the first bolt of a whole bar to its last.</summary>
    private const float Bar = 0.75f;

    private (int Layer, int Plate, int Arm, int Bolt) atRest;
    private int[] tongsAtRest = [];

    /// <param name="gun">How the gun, to which the bracket belongs, is shifted.</param>
    /// <param name="slide">Units by which the arm reaches farther than at rest.</param>
    public void Hold(in Matrix3x2 gun, float slide)
    {
        Host.Rotation = Quaternion.Identity;
        Matrix3x2.Invert(gun, out var back);
        Host.Shift = back;
        arm.Host.Shift = Matrix3x2.CreateTranslation(slide, 0);
        Unfold(slide);
    }

    /// <param name="depth">What is added to the gun's sorting orders.</param>
    public void Sink(int depth)
    {
        arm.SortingOrder = atRest.Arm + depth;
        bolt.SortingOrder = atRest.Bolt + depth;
        for (var i = 0; i < tongs.Length; i++)
            tongs[i].SortingOrder = tongsAtRest[i] + depth;
    }

    /// <param name="order">That of the gun.</param>
    public void SetSortingLayer(int layer, int order)
    {
        SetLayer(layer);
        (plate.SortingOrder, arm.SortingOrder, bolt.SortingOrder) = (order - 1, order - 1, order + 2);
        foreach (var bar in tongs)
            bar.SortingOrder = order - 1;
    }

    public void ResetToDefault()
    {
        SetLayer(atRest.Layer);
        plate.SortingOrder = atRest.Plate;
        Sink(0);
    }

    protected override void Awake()
    {
        atRest = (plate.SortingLayer, plate.SortingOrder, arm.SortingOrder, bolt.SortingOrder);
        tongsAtRest = Array.ConvertAll(tongs, static bar => bar.SortingOrder);
    }

    private void Unfold(float slide)
    {
        var last = tongs.Length / 2 - 1;
        var bar = Bar * Host.WorldScale.X;
        var width = slide / last;
        var height = MathF.Sqrt(Math.Max(0, bar * bar - width * width));
        for (var i = 0; i < tongs.Length; i++)
        {
            var (pair, rise) = (i / 2, i % 2 == 0 ? height : -height);
            var middle = pair == 0 ? new Vector2(width, rise) / 4
                : pair == last ? new Vector2(slide - width / 4, -rise / 4)
                : new Vector2(width * pair, 0);
            tongs[i].Host.Shift = Matrix3x2.CreateRotation(MathF.Atan2(rise, width), Host.Position.AsVector2()) * Matrix3x2.CreateTranslation(middle);
        }
    }

    private void SetLayer(int layer)
    {
        plate.SortingLayer = arm.SortingLayer = bolt.SortingLayer = layer;
        foreach (var bar in tongs)
            bar.SortingLayer = layer;
    }
}
