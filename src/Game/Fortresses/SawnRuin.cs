using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>Lets the flying discs of saws tear pieces out of a ruin while they cross it. It shakes, and its near end breaks off.</summary>
public sealed class SawnRuin : Script
{
    /// <summary>Units from one bite to the next.</summary>
    private const float Step = 0.9f;

    /// <summary>How far a disc reaches ahead of its middle, and how high above the road it still meets the ruin.</summary>
    private const float Radius = 0.8f, Reach = 2;

    /// <summary>Seconds for which it shakes after a bite, how far to each side, and how often.</summary>
    private const float SecondsOfShake = 0.3f, Shake = 0.09f, Swings = 4;

    /// <summary>How high the pieces fly, and how far before the ruin's foot they come to lie: clear of the wheels, and not in a row.</summary>
    private const float Height = 2.4f, Nearest = 0.46f, Farthest = 0.18f;

    /// <summary>How many pieces lie on the road at last, however often discs come.</summary>
    private const int MostPieces = 8;

    private readonly EntitiesFilter attacks = EntityManager.GetFilter<SumsDamageComponent>();
    private float time = SecondsOfShake;
    private float next;
    private int torn;
    private Matrix3x2 lean, shown;

    /// <summary>What breaks off has the colours of these splinters.</summary>
    public required Colour[] Colours { get; init; }

    /// <summary>The ruin's width in units.</summary>
    public required float Width { get; init; }

    /// <summary>Not in Awake: the ruin is put into its place after that.</summary>
    protected override void Start() => lean = shown = Host.Shift;

    protected override void Update()
    {
        var isCrossed = false;
        foreach (var attack in attacks)
        {
            if (attack.AsActor()?.SceneObject.Get<SawBite>() is not { } disc)
                continue;

            var way = disc.Middle.AsVector2() - Host.Position.AsVector2();
            if (way.X + Radius < 0 || way.X - Radius > Width || way.Y > Reach)
                continue;

            isCrossed = true;
            if (way.X + Radius >= next)
                Tear(disc, way.X);
        }

        if (!isCrossed)
            next = 0;
        if (time >= SecondsOfShake || Host.Shift != shown) // the tower may be rolling over it
            return;

        time += Engine.Clock.Delta;
        var left = Math.Max(0, 1 - time / SecondsOfShake);
        Host.Shift = shown = lean * Matrix3x2.CreateTranslation(Shake * left * MathF.Sin(left * Swings * MathF.Tau), 0);
    }

    private void Tear(SawBite disc, float way)
    {
        next = way + Radius + Step;
        time = 0;
        Host.Get<RolledFlat>()!.BreakOpen();
        disc.Bite(Colours);
        for (var i = 0; i < 2 && torn < MostPieces; i++, torn++)
            Throw(way, Engine.LooksChance);
    }

    private void Throw(float way, Chance chance)
    {
        var end = ((way + chance.Between(-1.6f, 0.6f)) / Width, -chance.Between(Farthest, Nearest), Height * chance.Between(0.7f, 1),
            chance.Between(0.6f, 0.9f), chance.Between(-8, 8));
        Host.Get<RolledFlat>()!.Throw(end, new Vector2(way, Radius), Colours[chance.Below(Colours.Length)]);
    }
}
