using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Shows a flyer a little beside its body, so that no two of them are one ball of wings, and none hides the face of a walker. The body stays
/// where it is.
/// </summary>
public sealed class FlyerStance : Script
{
    /// <summary>How far apart two flyers are shown, in units: wings are wider than high.</summary>
    private static readonly Vector2 Room = new(1.7f, 1.1f);

    /// <summary>Half of the room that a walker's face takes up, in units, with the flyer before it.</summary>
    private static readonly Vector2 Face = new(0.9f, 0.8f);

    /// <summary>Units per second: how fast flyers part, and what part of the way they go back each second.</summary>
    private const float Parting = 6, Return = 1.5f;

    /// <summary>In units. Whoever aims at the body has to hit what is seen.</summary>
    private const float Farthest = 0.8f;

    private Vector2 beside;

    protected override void LateUpdate()
    {
        if (Host.Get<Actor>()?.Entity is not { } flyer || flyer.ContainsMask<IsDeadTagComponent>())
            return;

        var push = Vector2.Zero;
        var aside = -1; // one of two that are at the same place goes down, the other one up
        foreach (var other in EnemyPlaces.Now.Flyers)
        {
            if (other == this)
            {
                aside = 1;
                continue;
            }

            var apart = (Host.Position.AsVector2() + beside - other.Host.Position.AsVector2() - other.beside) / Room;
            var distance = apart.Length();
            if (distance < 0.01f)
                apart = new Vector2(0, aside);
            if (distance < 1)
                push += Vector2.Normalize(apart) * (1 - distance);
        }

        foreach (var face in EnemyPlaces.Now.Faces)
            push += OffFace(face);
        beside += (push * Parting - beside * Return) * Engine.Clock.Delta;
        if (beside.Length() > Farthest)
            beside *= Farthest / beside.Length();
        Host.Shift = Matrix3x2.CreateTranslation(beside);
    }

    /// <summary>Up over his head, or down where it is too high.</summary>
    private Vector2 OffFace(Vector2 face)
    {
        var apart = Host.Position.AsVector2() + beside - face + new Vector2(0, Face.Y / 2);
        return MathF.Abs(apart.X) < Face.X && MathF.Abs(apart.Y) < Face.Y
            ? new Vector2(0, apart.Y < -Face.Y / 2 ? -0.5f : 0.5f) : Vector2.Zero;
    }

    protected override void OnDisable()
    {
        beside = Vector2.Zero;
        Host.Shift = Matrix3x2.Identity;
    }
}
