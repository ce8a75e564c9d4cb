using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets the wheels of the tower press a ruin into the road, from its left end to its right. The front wheel climbs it at first, until it
/// breaks: its halves stand up beside the wheel, and fall flat.
/// </summary>
public sealed class RolledFlat : Script
{
    /// <summary>From the middle of the cart to where its front wheel meets the stones, and to where its back wheel does.</summary>
    private const float Front = 0.95f, Back = -0.6f;

    /// <summary>From the middle of the cart to behind the view's left border.</summary>
    private const float OutOfView = -3;

    /// <summary>Units between two places at which stones jump.</summary>
    private const float BetweenStones = 0.22f;

    /// <summary>How high the front wheel climbs, a third of its own height, and how far into the ruin it is up there and breaks it.</summary>
    private const float Climb = 0.3f, Top = 0.4f, Breaks = 0.56f;

    /// <summary>How high the tower is lifted when its back wheel meets the ruin, and by each stone in it.</summary>
    private const float Step = 0.18f, Stone = 0.07f;

    /// <summary>Degrees by which the tower leans forward while its back wheel climbs.</summary>
    private const float Lean = 1.2f;

    /// <summary>Seconds from the crack until the halves stand, until they fall again, and until they lie.</summary>
    private const float Standing = 0.1f, Falling = 0.32f, Lying = 0.55f;

    /// <summary>How steeply the halves stand, and the part of the ruin's height that is left before the wheel once they lie.</summary>
    private const float Steepness = 0.5f, Left = 0.45f;

    /// <summary>The sorting order of the halves while they stand: before the wheel between them.</summary>
    private const int BeforeWheels = 16;

    private const float ShakeHeight = 0.12f, ShakeDuration = 0.25f;

    /// <summary>How high what still lies before the wheels jumps with each stone, and the seconds that it takes.</summary>
    private const float Hop = 0.07f, HopTime = 0.16f;

    private readonly List<ParticleSystem> stones = [];
    private readonly List<OnWall> covers = [];

    /// <summary>How far the front wheel has come into the ruin when the next stones jump.</summary>
    private float next;

    private bool isBackOn;

    /// <summary>Seconds since the ruin broke; less than 0 while it is whole.</summary>
    private float broken = -1;

    private int order;

    /// <summary>How the ruin lay before it jumped, and the seconds since its last jump.</summary>
    private Matrix3x2 rest;
    private float hop = HopTime;

    /// <summary>Is shown where the front wheel crushes the ruin.</summary>
    public required SceneObject Debris { get; init; }

    /// <summary>Is shown where the ruin breaks.</summary>
    public required SceneObject Crack { get; init; }

    public required SkeletonRenderer Figure { get; init; }

    /// <summary>The ruin's width in units.</summary>
    public required float Width { get; init; }

    /// <summary>Not in Awake: the ruin gets its covers after that.</summary>
    protected override void Start()
    {
        Host.GetAllInTree(covers);
        rest = Host.Shift;
    }

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>() is not { } tower)
            return;

        // Where its wheels are seen: the winner rolls on when the tower itself has stopped.
        var x = tower.Owner.GetTransform().ShownPosition.X;
        var way = x + Front - Host.Position.X;
        if (way < 0)
            return;

        // Bent most behind the front wheel, where nobody sees it.
        Figure.PressedUpTo = x + TowerWeight.Axle;
        foreach (var cover in covers)
            cover.Host.Active &= cover.Host.Position.X > x + Front;

        // No dust before that: it would hide how the wheel climbs.
        if (broken >= 0 && way >= next && way < Width)
            Crush(tower.Owner, way);
        if (!isBackOn && x + Back > Host.Position.X)
        {
            isBackOn = true;
            WeightOf(tower.Owner)?.Jolt(Step, -Lean);
        }

        if (broken >= 0)
            ShowHalves(broken += Engine.Clock.Delta);
        else if (way < Breaks)
            WeightOf(tower.Owner)?.Climb(Climb * Ease.InOutSine.At(Math.Min(way / Top, 1)));
        else
            Break(way);

        hop += Engine.Clock.Delta;
        var part = Math.Min(hop / HopTime, 1);
        Host.Shift = rest * Matrix3x2.CreateTranslation(0, Hop * 4 * part * (1 - part));
        Host.Active = x + OutOfView < Host.Position.X + Width;
    }

    private void Break(float way)
    {
        (broken, order) = (0, Figure.SortingOrder);
        Crack.Position = Crack.Position with { X = Host.Position.X + way };
        Crack.Active = true;
        Engine.Camera.Shake(ShakeHeight, ShakeDuration);
    }

    private void ShowHalves(float time)
    {
        var fallen = Math.Clamp((time - Falling) / (Lying - Falling), 0, 1);
        fallen *= fallen;
        Figure.PressedSteepness = Steepness * Ease.OutQuad.At(Math.Min(time / Standing, 1)) * (1 - fallen);
        Figure.PressedHeight = float.Lerp(1, Left, fallen);
        Figure.SortingOrder = fallen < 1 ? BeforeWheels : order;
    }

    private void Crush(Entity tower, float way)
    {
        WeightOf(tower)?.Jolt(Stone);
        (next, hop) = (way + BetweenStones, 0);
        Debris.Position = Debris.Position with { X = Host.Position.X + way };
        if (!Debris.Active)
        {
            Debris.Active = true;
            Debris.GetAllInTree(stones);
        }

        foreach (var particles in stones)
            particles.Play();
    }

    private static TowerWeight? WeightOf(Entity tower) => tower.AsActor().SceneObject.Get<TowerWeight>();
}
