using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Light that gathers at a muzzle as long as the gun is told to charge: sparks are drawn in, and a star swells.</summary>
public sealed class MuzzleCharge : Renderer
{
    private const float SecondsToCharge = 0.25f;

    /// <summary>The size of the star when the gun is charged.</summary>
    private const float WidestLight = 0.65f;

    private const int Sparks = 11;

    /// <summary>In units: from how far away sparks come, and how long and wide each is.</summary>
    private const float Reach = 1.2f, Length = 0.5f, Width = 0.15f;

    /// <summary>The part of the time that each spark takes. They set out one after another.</summary>
    private const float Flight = 0.6f;

    [Stored] private Sprite spark = null!;
    [Stored] private SceneObject light = null!;

    /// <summary>The colour round each spark.</summary>
    [Stored] private Colour edge = Colour.White;

    private float charge;
    private bool isCharging;

    public void Charge() => isCharging = true;

    protected override void Awake()
    {
        base.Awake();
        light.LocalScale = Vector3.Zero;
    }

    protected override void LateUpdate()
    {
        if (charge == 0 && !isCharging)
            return;

        charge = isCharging ? Math.Min(1, charge + Engine.Clock.Delta / SecondsToCharge) : 0;
        isCharging = false;
        light.LocalScale = new Vector3(WidestLight * charge);
    }

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        if (charge == 0)
            return;

        var muzzle = Host.ShownPosition.AsVector2();
        var scale = new Vector2(toDesign.M11, toDesign.M12).Length();
        for (var i = 0; i < Sparks; i++)
        {
            var age = (charge - (1 - Flight) * Lightning.Chance(i)) / Flight;
            if (age is <= 0 or >= 1)
                continue;

            var (y, x) = MathF.SinCos(MathF.Tau * (i + 0.6f * Lightning.Chance(i + 0.5f)) / Sparks);
            var way = new Vector2(x, y);
            var far = Reach * (1 - age * age);
            Vector2 tail = Vector2.Transform(muzzle + way * (far + Length * Math.Min(1, 0.3f + 2 * age)), toDesign),
                head = Vector2.Transform(muzzle + way * far, toDesign), longer = Vector2.Normalize(tail - head) * (Width * scale / 2);
            painter.DrawLine(spark, tail + longer, head - longer, 2 * Width * scale, 2 * Width * scale, edge);
            painter.DrawLine(spark, tail, head, Width * scale, Width * scale, Colour);
        }
    }
}
