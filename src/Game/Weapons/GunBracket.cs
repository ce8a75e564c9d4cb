using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>
/// What stays on the wall while its gun turns: a plate behind all guns, and an arm that holds this one from before. The arm can slide out of
/// a sleeve.
/// </summary>
public sealed class GunBracket : Script
{
    [Stored] private Renderer plate = null!;
    [Stored] private Renderer arm = null!;

    /// <summary>Lies behind the arm, which hides it while it is short.</summary>
    [Stored] private Renderer sleeve = null!;

    /// <summary>Of the sleeve, in units: its length, how much of it the arm covers at least, and how far it reaches into the wall.</summary>
    private const float Length = 0.64f, Overlap = 0.3f, BehindPivot = 0.12f;

    private (int Layer, int Plate, int Arm) atRest;

    /// <param name="gun">How the gun, to which the bracket belongs, is shifted.</param>
    /// <param name="slide">Units by which the arm is longer than at rest.</param>
    public void Hold(in Matrix3x2 gun, float slide)
    {
        Host.Rotation = Quaternion.Identity;
        Matrix3x2.Invert(gun, out var back);
        Host.Shift = back;
        arm.Host.Shift = Matrix3x2.CreateTranslation(slide, 0);
        // Far out, the arm would leave its sleeve.
        var stretch = Math.Max(1, (slide + Overlap) / Length);
        sleeve.Host.Shift = Matrix3x2.CreateScale(stretch, 1, sleeve.Host.Position.AsVector2() - new Vector2(BehindPivot, 0));
    }

    /// <param name="depth">What is added to the gun's sorting orders.</param>
    public void Sink(int depth) => SortArm(atRest.Arm + depth);

    /// <param name="order">That of the gun.</param>
    public void SetSortingLayer(int layer, int order) => Sort(layer, order - 1, order + 2);

    public void ResetToDefault() => Sort(atRest.Layer, atRest.Plate, atRest.Arm);

    protected override void Awake() => atRest = (plate.SortingLayer, plate.SortingOrder, arm.SortingOrder);

    private void Sort(int layer, int plateOrder, int armOrder)
    {
        plate.SortingLayer = sleeve.SortingLayer = arm.SortingLayer = layer;
        plate.SortingOrder = plateOrder;
        SortArm(armOrder);
    }

    private void SortArm(int order) => (sleeve.SortingOrder, arm.SortingOrder) = (order - 1, order);
}
