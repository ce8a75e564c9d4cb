using System.Numerics;
using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets the tower crush a ruin before everybody's eyes: its front wheel meets the stones, climbs them, hangs there for a moment, and drops.
/// That presses the whole ruin flat at once, and only a few boards and slabs are left on the road, over which the wheels rumble.
/// </summary>
public sealed class RolledFlat : Script
{
    /// <summary>From the middle of the cart to where its front wheel meets the stones.</summary>
    private const float Front = 1.1f;

    /// <summary>From the middle of the cart to behind the view's left border.</summary>
    private const float OutOfView = -3;

    /// <summary>How high the front wheel climbs, how far into the ruin it is up there, and where the ruin gives way.</summary>
    private const float Climb = 0.45f, Top = 0.42f, Breaks = 0.66f;

    /// <summary>How high the tower is lifted when its wheel meets the ruin.</summary>
    private const float Knock = 0.05f;

    /// <summary>How high a wheel climbs a piece in its track, how far before and behind the piece's middle, and how near the track is.</summary>
    private const float Step = 0.2f, Reach = 0.42f, Track = 0.1f;

    /// <summary>The part of its height and the degrees by which the ruin gives way under the wheel before it breaks: that end sinks, the other rises.</summary>
    private const float Squeeze = 0.25f, Tip = 6;

    /// <summary>Seconds in which the front wheel drops to the road, and the part of the ruin's height that is left then.</summary>
    private const float Drop = 0.14f, Flat = 0.25f;

    /// <summary>Seconds in which that, too, is gone, behind the dust.</summary>
    private const float Sink = 0.1f;

    private const float ShakeHeight = 0.16f, ShakeDuration = 0.3f;

    /// <summary>Where the pieces come to lie, in parts of the ruin's width and units above its foot, and how high they fly before.</summary>
    private static readonly (float Way, float Depth, float Height, float Size, float Angle)[] Pieces =
    [
        (0.5f, -0.02f, 0.5f, 1, 2), (0.68f, -0.34f, 1.3f, -0.75f, -3), (0.96f, -0.02f, 1, 1.2f, -3), (1.08f, -0.4f, 1.7f, 0.85f, 8),
        (1.38f, -0.26f, 1.2f, -0.9f, 5),
    ];

    private bool isMet, isCrushed;

    /// <summary>Seconds since the ruin gave way; less than 0 while it is whole.</summary>
    private float broken = -1;

    private Matrix3x2 lean;

    /// <summary>Is shown where the front wheel meets the ruin.</summary>
    public required SceneObject Debris { get; init; }

    /// <summary>Is shown where the front wheel crushes the ruin. What is left has the colours of its splinters.</summary>
    public required SceneObject Crack { get; init; }

    /// <summary>The picture of what is left on the road.</summary>
    public required Sprite Piece { get; init; }

    public required SkeletonRenderer Figure { get; init; }

    /// <summary>The ruin's width in units.</summary>
    public required float Width { get; init; }

    /// <summary>Not in Awake: the ruin is put into its place after that.</summary>
    protected override void Start() => lean = Host.Shift;

    protected override void Update()
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>() is not { } tower)
            return;

        // Where its wheels are seen: the winner rolls on when the tower itself has stopped.
        var x = tower.Owner.GetTransform().ShownPosition.X;
        var way = x + Front - Host.Position.X;
        if (way < 0)
            return;

        var weight = tower.Owner.AsActor().SceneObject.Get<TowerWeight>();
        if (!isMet)
        {
            isMet = true;
            Show(Debris, way);
            weight?.Jolt(Knock);
        }

        if (broken < 0 && way < Breaks)
        {
            var press = Ease.InOutSine.At(Math.Min(way / Top, 1));
            weight?.Climb(Climb * press);
            Host.Shift = Press(1 - Squeeze * press, press);
        }
        else
        {
            Crush(way);
            var middle = x - Host.Position.X;
            weight?.Climb(StepAt(middle + TowerWeight.Axle), StepAt(middle - TowerWeight.Axle));
        }

        if (x + OutOfView > Host.Position.X + Width)
            Host.Active = false;
    }

    /// <param name="height">The part of the ruin's height that is left.</param>
    /// <param name="tip">From 0, flat on the road, to 1.</param>
    private Matrix3x2 Press(float height, float tip)
    {
        var foot = Host.Position.AsVector2();
        return lean * Matrix3x2.CreateScale(1, height, foot)
            * Matrix3x2.CreateRotation(Tip * tip * (MathF.PI / 180), foot + new Vector2(Width * 0.4f, 0));
    }

    /// <summary>How high the pieces lift a wheel that is so far behind the ruin's left end.</summary>
    private float StepAt(float way)
    {
        var step = 0f;
        foreach (var piece in Pieces)
        {
            var part = MathF.Abs(way - Width * piece.Way) / Reach;
            if (part < 1 && MathF.Abs(piece.Depth) < Track)
                step = MathF.Max(step, Step * MathF.Abs(piece.Size) * (1 - part * part));
        }

        return step;
    }

    private void Crush(float way)
    {
        broken = Math.Max(broken, 0) + Engine.Clock.Delta;
        var fallen = Math.Min(broken / Drop, 1);
        var left = float.Lerp(1 - Squeeze, Flat, fallen * fallen) * Math.Clamp(1 - (broken - Drop) / Sink, 0, 1);
        Host.Shift = Press(left, 1 - fallen);
        if (isCrushed || fallen < 1)
            return;

        isCrushed = true;
        Show(Crack, way);
        Engine.Camera.Shake(ShakeHeight, ShakeDuration);
        EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.Command(new RejoiceCommand());
        var colours = Crack.Get<ParticleSystem>()!.Colours;
        for (var i = 0; i < Pieces.Length; i++)
            Throw(Pieces[i], way, colours[i % colours.Length]);
    }

    private void Throw((float Way, float Depth, float Height, float Size, float Angle) end, float way, Colour colour)
    {
        var piece = Engine.Scene.Create("Piece");
        piece.SetParent(Host.Parent);
        piece.Position = Host.Position + new Vector3(Width * end.Way, end.Depth, 0);
        piece.LocalScale = new Vector3(end.Size, MathF.Abs(end.Size), 1);
        piece.Turn(end.Angle);
        piece.Add(new SpriteRenderer
        {
            Sprite = Piece,
            Colour = colour,
            SortingLayer = Figure.SortingLayer,
            SortingOrder = Figure.SortingOrder - 1,
        });
        piece.Add(new ThrownPiece { From = Host.Position + new Vector3(way + Width * end.Way / 3, 0, 0), Height = end.Height });
    }

    private void Show(SceneObject effect, float way)
    {
        effect.Position = effect.Position with { X = Host.Position.X + way };
        effect.Active = true;
    }
}
