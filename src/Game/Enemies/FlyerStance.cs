using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Shows a flyer a little beside its body, so that no two of them are one ball of wings, and none hides the face of a walker. The body stays
/// where it is. One that a fortress sends out waits at its foot, but is seen to rise from behind the roof, and joins its body on the way.
/// </summary>
public sealed class FlyerStance : Script
{
    /// <summary>How far apart two flyers are shown, in units: wings are wider than high.</summary>
    private static readonly Vector2 Room = new(1.7f, 1.2f);

    /// <summary>Half of the room that a walker's face takes up, in units, with the flyer before it.</summary>
    private static readonly Vector2 Face = new(0.9f, 0.8f);

    /// <summary>The same for a flyer before a face, as a part of <see cref="Parting"/>.</summary>
    private const float OffFaces = 0.15f;

    /// <summary>
    /// How fast two at the same place part, in units per second, and which part of the way each goes back in a second. In a flock all this
    /// adds up, but nobody gets faster than the last one, which is how fast they fly.
    /// </summary>
    private const float Parting = 20, Return = 1, Fastest = 6;

    /// <summary>How many frames ahead they look: two that meet make room before their wings touch.</summary>
    private const float Foresight = 4;

    /// <summary>In units. Whoever aims at the body has to hit what is seen.</summary>
    private const float Farthest = 0.9f;

    /// <summary>Where it is hidden by the fortress, and where it is clear of the roof, from the fortress's corner.</summary>
    private static readonly Vector2 Nest = new(1.3f, 3), AboveRoof = new(1, 5.2f);

    /// <summary>In seconds: from the nest over the roof, and from there to the body.</summary>
    private const float Rising = 0.7f, Joining = 1.2f;

    /// <summary>The sorting order there.</summary>
    private const int BehindFortress = 3;

    /// <summary>The fortress's own layer.</summary>
    [Stored, SortingLayer] private int hidesIn = 0;

    private Vector2 beside;

    /// <summary>Where its body was in the last frame, and where the flyer will soon be seen.</summary>
    private Vector2? before;
    private Vector2 soon;

    /// <summary>Seconds since it left the fortress; null when it has come from elsewhere.</summary>
    private float? age;

    /// <summary>Its figure and where that is painted at other times; null while it is there.</summary>
    private (SkeletonRenderer Figure, int Layer, int Order)? front;

    /// <summary>To be called once the flyer has its place and its sorting order: otherwise it would be seen on the road for a moment.</summary>
    public void Appear()
    {
        if (!EnemyPlaces.Now.Fortresses.Exists(place => Vector2.Distance(place, Host.Position.AsVector2()) < 0.1f))
            return;

        age = 0;
        GoBehindFortress();
        Host.Shift = Matrix3x2.CreateTranslation(Nest);
    }

    protected override void LateUpdate()
    {
        // Where the dead lie is decided elsewhere.
        if (Host.Get<Actor>()?.Entity is not { } flyer || flyer.ContainsMask<IsDeadTagComponent>())
            return;

        var place = Host.Position.AsVector2();
        soon = place + beside + (place - (before ?? place)) * Foresight;
        before = place;
        var push = Vector2.Zero;
        var aside = -1; // one of two that are at the same place goes down, the other one up
        foreach (var other in EnemyPlaces.Now.Flyers)
        {
            if (other == this)
            {
                aside = 1;
                continue;
            }

            var apart = (soon - other.soon) / Room;
            var distance = apart.Length();
            if (distance < 0.01f)
                apart = new Vector2(0, aside);
            if (distance < 1)
                push += Vector2.Normalize(apart) * (1 - distance);
        }

        foreach (var face in EnemyPlaces.Now.Faces)
            push += OffFace(face);
        beside = AtMost(Farthest, beside + AtMost(Fastest, push * Parting - beside * Return) * Engine.Clock.Delta);
        Host.Shift = Matrix3x2.CreateTranslation(beside + FromFortress());
    }

    private static Vector2 AtMost(float length, Vector2 way) => way.Length() > length ? Vector2.Normalize(way) * length : way;

    private Vector2 FromFortress()
    {
        if (age is not { } seconds)
            return Vector2.Zero;

        age = seconds + Engine.Clock.Delta;
        if (seconds < Rising)
            return Vector2.Lerp(Nest, AboveRoof, seconds / Rising);

        ComeToFront();
        var way = Math.Min((seconds - Rising) / Joining, 1);
        return AboveRoof * (1 - way * way * (3 - 2 * way));
    }

    private void GoBehindFortress()
    {
        if (Host.GetInTree<SkeletonRenderer>() is not { } figure)
            return;

        front = (figure, figure.SortingLayer, figure.SortingOrder);
        (figure.SortingLayer, figure.SortingOrder) = (hidesIn, BehindFortress);
    }

    private void ComeToFront()
    {
        if (front is var (figure, layer, order))
            (figure.SortingLayer, figure.SortingOrder) = (layer, order);
        front = null;
    }

    /// <summary>Up over his head, or down where it is too high.</summary>
    private Vector2 OffFace(Vector2 face)
    {
        var apart = Host.Position.AsVector2() + beside - face + new Vector2(0, Face.Y / 2);
        return MathF.Abs(apart.X) < Face.X && MathF.Abs(apart.Y) < Face.Y
            ? new Vector2(0, apart.Y < -Face.Y / 2 ? -OffFaces : OffFaces) : Vector2.Zero;
    }

    protected override void OnDisable()
    {
        ComeToFront();
        (beside, before, age) = (Vector2.Zero, null, null);
        Host.Shift = Matrix3x2.Identity;
    }
}
