using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>What stays on the wall while its gun turns: a plate behind all guns, and an arm that holds this one from before.</summary>
public sealed class GunBracket : Script
{
    [Stored] private Renderer plate = null!;
    [Stored] private Renderer arm = null!;

    private (int Layer, int Plate, int Arm) atRest;

    /// <param name="gun">How the gun, to which the bracket belongs, is shifted.</param>
    public void Hold(in Matrix3x2 gun)
    {
        Host.Rotation = Quaternion.Identity;
        Matrix3x2.Invert(gun, out var back);
        Host.Shift = back;
    }

    /// <param name="depth">What is added to the gun's sorting orders.</param>
    public void Sink(int depth) => arm.SortingOrder = atRest.Arm + depth;

    /// <param name="order">That of the gun.</param>
    public void SetSortingLayer(int layer, int order) => Sort(layer, order - 1, order + 2);

    public void ResetToDefault() => Sort(atRest.Layer, atRest.Plate, atRest.Arm);

    protected override void Awake() => atRest = (plate.SortingLayer, plate.SortingOrder, arm.SortingOrder);

    private void Sort(int layer, int plateOrder, int armOrder)
    {
        plate.SortingLayer = arm.SortingLayer = layer;
        (plate.SortingOrder, arm.SortingOrder) = (plateOrder, armOrder);
    }
}
