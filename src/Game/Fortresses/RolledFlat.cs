using System.Numerics;
using Commands;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Lets the tower crush a ruin before everybody's eyes. What would stand before its guns and storeys breaks down when it comes near. Then,
/// bite by bite, its front wheel meets the low rest, climbs it, hangs there for a moment, drops, and meets what is left. Of each bite, only
/// boards and slabs stay on the road, over which the back wheel rumbles.
/// </summary>
public sealed class RolledFlat : Script
{
    /// <summary>From the middle of the cart to where its front wheel meets the stones.</summary>
    private const float Front = 1.1f;

    /// <summary>From the middle of the cart to behind the view's left border.</summary>
    private const float OutOfView = -3;

    /// <summary>How high the front wheel climbs, how far into what is left it is up there, and where that gives way.</summary>
    private const float Climb = 0.4f, Top = 0.28f, Breaks = 0.4f;

    /// <summary>How high the tower is lifted when its wheel meets the ruin.</summary>
    private const float Knock = 0.05f;

    /// <summary>How high a wheel climbs a piece in its track, how far before and behind the piece's middle, and how near the track is.</summary>
    private const float Step = 0.2f, Reach = 0.42f, Track = 0.1f;

    /// <summary>The units and the degrees by which the ruin gives way under the wheel before it breaks: that end sinks, the other rises.</summary>
    private const float Squeeze = 0.08f, Tip = 4;

    /// <summary>From the front wheel to the ruin when the near end breaks down, and for how many seconds it has to have fallen by then.</summary>
    private const float Near = 1.1f, SecondsOfFall = 1.2f;

    /// <summary>Where its pieces then come from: in units from the ruin's left end, and above the road.</summary>
    private const float Ahead = 0.7f, Above = 1;

    /// <summary>Seconds in which the front wheel drops to the road.</summary>
    private const float Drop = 0.14f;

    /// <summary>Where the wheel meets what is left after each bite.</summary>
    private static readonly float[] Rests = [-0.5f, 0.1f, 0.7f, 1.3f, 1.9f];

    private const float ShakeHeight = 0.16f, ShakeDuration = 0.3f;

    /// <summary>
    /// Where the pieces come to lie, in parts of the ruin's width and units above its foot, and how high they fly before. Each bite throws
    /// those that the wheel has passed, and the last one also the others.
    /// </summary>
    private static readonly (float Way, float Depth, float Height, float Size, float Angle)[] Pieces =
    [
        (0.14f, -0.02f, 0.9f, 1, 2), (0.2f, -0.38f, 1.3f, -0.75f, -3), (0.36f, -0.02f, 1, 1.2f, -3), (0.5f, -0.4f, 1.7f, 0.85f, 8),
        (0.85f, -0.3f, 1.2f, -0.9f, 5), (1.08f, -0.02f, 1.5f, 1.1f, -3), (1.34f, -0.3f, 1.9f, -0.9f, 5),
    ];

    private bool isOpen, isMet;
    private int bites, thrown;

    /// <summary>Seconds since the last bite.</summary>
    private float time = Drop;

    /// <summary>Seconds since the ruin began to fall.</summary>
    private float age;

    private Matrix3x2 lean;

    /// <summary>Is shown where the front wheel meets the ruin.</summary>
    public required SceneObject Debris { get; init; }

    /// <summary>Is shown where the front wheel crushes the ruin. What is left has the colours of its splinters.</summary>
    public required SceneObject Crack { get; init; }

    /// <summary>The picture of what is left on the road.</summary>
    public required Sprite Piece { get; init; }

    public required SkeletonRenderer Figure { get; init; }

    /// <summary>Whoever lives on the ruin keeps it as it is until the wheels meet it.</summary>
    public required bool IsInhabited { get; init; }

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
        age += Engine.Clock.Delta;
        if (way > Rests[0] - Near && age > SecondsOfFall)
            BreakOpen();
        if (way < Rests[0])
            return;

        var weight = tower.Owner.AsActor().SceneObject.Get<TowerWeight>();
        var isDropping = time < Drop;
        time += Engine.Clock.Delta;
        if (isDropping && time >= Drop)
            Scatter(way);

        var isCrushed = bites == Rests.Length - 1;
        var into = way - Rests[bites];
        if (!isMet && !isCrushed && into > 0)
        {
            isMet = true;
            Show(Debris, way);
            weight?.Jolt(Knock);
        }

        var press = isCrushed ? 0 : Ease.InOutSine.At(Math.Clamp(into / Top, 0, 1));
        Host.Shift = Press(press);
        var middle = x - Host.Position.X;
        weight?.Climb(isCrushed ? StepAt(middle + TowerWeight.Axle) : Climb * press, isCrushed ? StepAt(middle - TowerWeight.Axle) : 0);
        if (!isCrushed && into > Breaks)
            (bites, isMet, time) = (bites + 1, false, 0);

        if (x + OutOfView > Host.Position.X + Width)
            Host.Active = false;
    }

    /// <summary>Lets the near end break down to a low step, if it still stands.</summary>
    public void BreakOpen()
    {
        if (isOpen || IsInhabited)
            return;

        isOpen = true;
        Burst(Rests[0], new Vector2(Ahead, Above));
    }

    /// <param name="press">How far the wheel has climbed what is left, from 0 to 1.</param>
    private Matrix3x2 Press(float press)
    {
        var middle = Host.Position.AsVector2() + new Vector2(Width / 2, 0);
        return lean * Matrix3x2.CreateRotation(Tip * press * (MathF.PI / 180), middle) * Matrix3x2.CreateTranslation(0, -Squeeze * press);
    }

    /// <summary>How high the pieces lift a wheel that is so far behind the ruin's left end.</summary>
    private float StepAt(float way)
    {
        var step = 0f;
        foreach (var piece in Pieces.AsSpan(0, thrown))
        {
            var part = MathF.Abs(way - Width * piece.Way) / Reach;
            if (part < 1 && MathF.Abs(piece.Depth) < Track)
                step = MathF.Max(step, Step * MathF.Abs(piece.Size) * (1 - part * part));
        }

        return step;
    }

    private void Scatter(float way)
    {
        isOpen = true;
        var isLast = bites == Rests.Length - 1;
        Burst(isLast ? float.PositiveInfinity : Rests[bites], new Vector2(way, 0));
        if (isLast)
            EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.Command(new RejoiceCommand());
    }

    /// <param name="gone">What lies left of this breaks off, in units from the ruin's left end.</param>
    /// <param name="from">Where the pieces fly off, in units from there.</param>
    private void Burst(float gone, Vector2 from)
    {
        Figure.Gone = gone;
        Show(Crack, from.X);
        Engine.Camera.Shake(ShakeHeight, ShakeDuration);
        var colours = Crack.Get<ParticleSystem>()!.Colours;
        for (; thrown < Pieces.Length && (float.IsInfinity(gone) || Pieces[thrown].Way * Width < from.X); thrown++)
            Throw(Pieces[thrown], from, colours[thrown % colours.Length]);
    }

    /// <summary>Lets a piece of the ruin fly off, to lie on the road from then on.</summary>
    /// <param name="end">Where it comes to lie, as a part of the ruin's width and in units above its foot, and how high it flies on its way there.</param>
    /// <param name="from">Where it breaks off, in units from the ruin's left end.</param>
    public void Throw((float Way, float Depth, float Height, float Size, float Angle) end, Vector2 from, Colour colour)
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
        piece.Add(new ThrownPiece { From = Host.Position + new Vector3(from, 0), Height = end.Height });
    }

    private void Show(SceneObject effect, float way)
    {
        effect.Position = effect.Position with { X = Host.Position.X + way };
        effect.Active = false; // it may have been shown by the bite before
        effect.Active = true;
    }
}
