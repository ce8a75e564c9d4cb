using System.Numerics;
using SceneEngine;

namespace Components;

/// <summary>Shows where a gun would shoot, as long as the player aims: up to the road, or whom the shots meet before.</summary>
public sealed class ManualAimMonoComponent : Renderer
{
    /// <summary>From the muzzle to the first dash, from one to the next, and to the last, in units.</summary>
    private const float Begin = 0.2f, Step = 0.25f, Longest = 4.2f;

    [Stored] private Sprite dash = null!;
    [Stored] private SceneObject muzzle = null!;
    [Stored] private ContactFilter2D meets = default;

    private readonly List<LineHit> hits = new(16);

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        var from = muzzle.Position.AsVector2();
        var way = new ShotWay(muzzle.Parent!.Position.AsVector2(), from, muzzle.Right.AsVector2(), ShotWay.Road);
        Engine.Bodies.OnLine(from, way.End, meets, hits);
        var start = muzzle.ShownPosition.AsVector2();
        var ahead = way.SeenEnd - start;
        var length = ahead.Length() * (hits.Count > 0 ? hits[0].Part : 1);
        ahead = Vector2.Normalize(ahead);
        var turn = dash.ToUnits * Matrix3x2.CreateRotation(MathF.Atan2(ahead.Y, ahead.X));
        for (var next = Begin; next + Step <= Math.Min(length, Longest); next += Step)
            painter.Draw(dash, 0, turn * Matrix3x2.CreateTranslation(start + ahead * next) * toDesign, Colour);
    }
}
