using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Light that gathers at a muzzle as long as the gun is told to charge.</summary>
public sealed class MuzzleCharge : Script
{
    private const float SecondsToCharge = 0.25f;

    /// <summary>Sizes of the ring that closes in, and of the light that grows.</summary>
    private const float WidestRing = 2.4f, WidestLight = 0.75f;

    [Stored] private SceneObject ring = null!;
    [Stored] private SceneObject light = null!;

    private float charge;
    private bool isCharging;

    public void Charge() => isCharging = true;

    protected override void Awake() => Show();

    protected override void LateUpdate()
    {
        if (charge == 0 && !isCharging)
            return;

        charge = isCharging ? Math.Min(1, charge + Engine.Clock.Delta / SecondsToCharge) : 0;
        isCharging = false;
        Show();
    }

    private void Show()
    {
        ring.LocalScale = new Vector3(charge > 0 ? float.Lerp(WidestRing, 0.2f, charge) : 0);
        light.LocalScale = new Vector3(WidestLight * charge);
    }
}
