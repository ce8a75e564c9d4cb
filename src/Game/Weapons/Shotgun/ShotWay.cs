using System.Numerics;
using ZeltFramework.Core;

namespace Components;

/// <summary>
/// Where a shot of the hero is seen: it leaves his muzzle, wherever that is shown, and falls beside his tower. Only pictures move: whom it hits
/// depends on its real way, which the seen one meets at the end.
/// </summary>
public readonly struct ShotWay
{
    /// <summary>Units after which a shot that meets no road is seen where it is.</summary>
    private const float Far = 8;

    /// <summary>From the gun's pivot to the free air beside the tower.</summary>
    private const float Beside = 0.8f;

    private readonly Vector2 start;

    /// <param name="pivot">The gun's.</param>
    /// <param name="start">Where the shot really begins.</param>
    /// <param name="ahead">Its direction, of length 1.</param>
    /// <param name="road">The height at which it ends.</param>
    public ShotWay(Vector2 pivot, Vector2 start, Vector2 ahead, float road)
    {
        this.start = start;
        Length = ahead.Y < 0 ? Math.Clamp((road - start.Y) / ahead.Y, 1, Far) : Far;
        End = start + ahead * Length;
        SeenEnd = End with { X = Math.Max(End.X, pivot.X + Beside) };
    }

    public float Length { get; }

    public Vector2 End { get; }

    public Vector2 SeenEnd { get; }

    /// <summary>Where a shot is seen that is really in this place.</summary>
    public Vector2 SeenAt(Vector2 place, Vector2 muzzle) => Vector2.Lerp(muzzle, SeenEnd, Vector2.Distance(start, place) / Length);

    /// <summary>Where most shots end: halfway between the road's edges.</summary>
    public static float Road => EntityManager.GetSingleComponent<FieldInfoComponent>() is { FieldBounds: var plain }
        ? (plain.Min.Y + plain.Max.Y) / 2 : 0;

    /// <summary>How far the hero leans out over the edge to shoot in this direction, in units.</summary>
    public static float LeanFor(Vector2 ahead) => ahead.Y < 0 ? Math.Max(0, Beside - ahead.X) : 0;
}
