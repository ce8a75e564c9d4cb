using System.Numerics;
using SceneEngine;
using Systems;

namespace Components;

/// <summary>
/// How a steep shot down is seen: the hero holds his gun out over the edge of the tower, and the pellets drop past the tower's own guns, which
/// they would otherwise cross. Only pictures move: whom a pellet hits depends on its straight way.
/// </summary>
internal static class OverEdge
{
    /// <summary>How steeply the gun is held at most, and from where on its shots go round the tower's guns, in radians.</summary>
    private const float Steepest = -0.62f, Steep = -0.45f;

    /// <summary>From the gun's pivot to its muzzle, and to the free air beside the guns below, in units.</summary>
    private const float Muzzle = 1, Free = 1.9f;

    /// <summary>Units in which a pellet gets there.</summary>
    private const float Bend = 1.2f;

    /// <summary>How softly the bow passes into the straight way.</summary>
    private const float Softness = 1.1f;

    public static float SeenAngle(float angle) => Math.Max(angle, Steepest);

    /// <summary>Where a shot is seen, from the gun's pivot.</summary>
    /// <param name="angle">Of its straight way.</param>
    /// <param name="way">How far from the pivot it is.</param>
    /// <param name="aside">How much farther out than others it falls.</param>
    public static Vector2 Seen(float angle, float way, float aside = 0)
    {
        var place = Ahead(angle) * way;
        if (angle >= Steep)
            return place;

        var free = (Free + aside) * Steepness(angle);
        var apart = place.X - free;
        place.X = (place.X + free + MathF.Sqrt(apart * apart + Softness * Steepness(angle))) / 2;
        return Vector2.Lerp(Ahead(SeenAngle(angle)) * way, place, Ease.OutQuad.At(Math.Clamp((way - Muzzle) / Bend, 0, 1)));
    }

    /// <summary>From 0, where a shot takes its straight way, to 1, where it falls past all guns.</summary>
    public static float Steepness(float angle) => Math.Clamp((Steep - angle) / (Steep - Steepest), 0, 1);

    public static float AngleOf(SceneObject shot) => MathF.Atan2(shot.Right.Y, shot.Right.X);

    /// <summary>The gun's pivot, for a shot that is at the muzzle.</summary>
    public static Vector3 PivotOf(SceneObject shot) => shot.Position - shot.Right * Muzzle;

    private static Vector2 Ahead(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));
}

/// <inheritdoc cref="OverEdge"/>
public sealed class HeldOverEdge : Script
{
    protected override void LateUpdate()
    {
        var angle = OverEdge.AngleOf(Host);
        Host.Shift = Matrix3x2.CreateRotation(OverEdge.SeenAngle(angle) - angle, Host.Position.AsVector2());
    }
}

/// <inheritdoc cref="OverEdge"/>
public sealed class FallsOverEdge : Script
{
    /// <summary>Units of its way along which the line behind a pellet lies.</summary>
    private const float Line = 0.7f;

    /// <summary>Pellets that fall side by side stay apart by so many units for each radian between them.</summary>
    private const float Spread = 2.6f;

    private Vector3? pivot;
    private SceneObject? gun;
    private float aside, gunStart;

    /// <param name="gun">Whose tower may roll on below the pellet.</param>
    /// <param name="fromMiddle">Degrees between this pellet and the middle of its volley.</param>
    public void Begin(SceneObject gun, float fromMiddle)
    {
        (this.gun, gunStart) = (gun, gun.Position.X);
        pivot = OverEdge.PivotOf(Host);
        aside = float.DegreesToRadians(fromMiddle) * Spread;
        LateUpdate();
    }

    protected override void LateUpdate()
    {
        if (pivot is not { } start)
            return;

        var angle = OverEdge.AngleOf(Host);
        var way = Vector3.Distance(start, Host.Position);
        var seen = OverEdge.Seen(angle, way, aside);
        var line = seen - OverEdge.Seen(angle, way - Line, aside);
        var place = Host.Position.AsVector2();
        if (gun is { Exists: true })
            seen.X += (gun.Position.X - gunStart) * OverEdge.Steepness(angle);
        Host.Shift = Matrix3x2.CreateRotation(MathF.Atan2(line.Y, line.X) - angle, place)
            * Matrix3x2.CreateTranslation(start.AsVector2() + seen - place);
    }

    protected override void OnDisable()
    {
        (pivot, gun) = (null, null);
        Host.Shift = Matrix3x2.Identity;
    }
}

/// <summary>Shows the player who aims the way that his shots will take.</summary>
public sealed class AimWay : Renderer
{
    private const float Begin = 1.3f, Step = 0.25f;

    private const int Dashes = 16;

    [Stored] private Sprite dash = null!;

    public override Bounds Bounds => new Bounds(Host.Position, Vector3.Zero).With(Host.Position + Host.Right * (Begin + Step * Dashes));

    public override void Paint(IPainter painter, in Matrix3x2 toDesign)
    {
        var angle = OverEdge.AngleOf(Host);
        var place = OverEdge.Seen(angle, Begin);
        for (var i = 1; i <= Dashes; i++)
        {
            var next = OverEdge.Seen(angle, Begin + i * Step);
            var ahead = next - place;
            painter.Draw(dash, 0, dash.ToUnits * Matrix3x2.CreateRotation(MathF.Atan2(ahead.Y, ahead.X))
                * Matrix3x2.CreateTranslation(Host.Position.AsVector2() + place) * toDesign, Colour);
            place = next;
        }
    }
}
