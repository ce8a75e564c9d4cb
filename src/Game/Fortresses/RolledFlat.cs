using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Lets the wheels of the tower press a ruin into the road, from its left end to its right.</summary>
public sealed class RolledFlat : Script
{
    /// <summary>From the middle of the cart to where its front wheel meets the stones, and to where its back wheel does.</summary>
    private const float Front = 0.95f, Back = -0.6f;

    /// <summary>From the middle of the cart to where its front wheel stands. The ruin is bent most behind the wheel, where nobody sees it.</summary>
    private const float Axle = 0.75f;

    /// <summary>From the middle of the cart to behind the view's left border.</summary>
    private const float OutOfView = -3;

    /// <summary>Units between two places at which stones jump.</summary>
    private const float BetweenStones = 0.22f;

    /// <summary>How high the tower is lifted when a wheel meets the ruin, and by each stone in it.</summary>
    private const float Step = 0.18f, Stone = 0.07f;

    /// <summary>Degrees by which the tower leans while one of its wheels climbs.</summary>
    private const float Climb = 1.2f;

    /// <summary>How high what still lies before the wheels jumps with each stone, and the seconds that it takes.</summary>
    private const float Hop = 0.07f, HopTime = 0.16f;

    private readonly List<ParticleSystem> stones = [];
    private readonly List<OnWall> covers = [];

    /// <summary>How far the front wheel has come into the ruin when the next stones jump.</summary>
    private float next;

    private bool isBackOn;

    /// <summary>How the ruin lay before it jumped, and the seconds since its last jump.</summary>
    private Matrix3x2 rest;
    private float hop;

    /// <summary>Is shown where the front wheel crushes the ruin.</summary>
    public required SceneObject Debris { get; init; }

    public required SkeletonRenderer Figure { get; init; }

    /// <summary>The ruin's width in units.</summary>
    public required float Width { get; init; }

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>() is not { } tower)
            return;

        // Where its wheels are seen: the winner rolls on when the tower itself has stopped.
        var x = tower.Owner.GetTransform().ShownPosition.X;
        var way = x + Front - Host.Position.X;
        if (way < 0)
            return;

        Figure.PressedUpTo = x + Axle;
        if (next == 0)
        {
            Host.GetAllInTree(covers);
            rest = Host.Shift;
        }

        foreach (var cover in covers)
            cover.Host.Active &= cover.Host.Position.X > x + Front;

        if (way >= next && way < Width)
            Crush(tower.Owner, way);
        if (!isBackOn && x + Back > Host.Position.X)
        {
            isBackOn = true;
            WeightOf(tower.Owner)?.Jolt(Step, -Climb);
        }

        hop += Engine.Clock.Delta;
        var part = Math.Min(hop / HopTime, 1);
        Host.Shift = rest * Matrix3x2.CreateTranslation(0, Hop * 4 * part * (1 - part));
        Host.Active = x + OutOfView < Host.Position.X + Width;
    }

    private void Crush(Entity tower, float way)
    {
        WeightOf(tower)?.Jolt(next == 0 ? Step : Stone, next == 0 ? Climb : 0);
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
