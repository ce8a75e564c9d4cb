using System.Numerics;
using SceneEngine;

namespace DevTools;

/// <summary>
/// Moves bodies that touch its collider: one that runs against it from the right is lifted, and one on its top stays there.
/// </summary>
public sealed class SurfaceEffector2D : Script, IContactListener
{
    /// <summary>The layers whose bodies it moves, a bit for each.</summary>
    [PhysicsLayers] public int ColliderMask;

    /// <summary>Units a second.</summary>
    public float Speed;

    private readonly List<Collider2D> touching = [];
    private Collider2D surface = null!;

    protected override void Awake() => surface = Host.Get<Collider2D>()!;

    protected override void FixedUpdate()
    {
        var own = surface.Bounds;
        foreach (var other in touching)
        {
            if ((ColliderMask >> other.Host.Layer & 1) == 0 || other.Body is not { } body)
                continue;

            var (velocity, bounds) = (body.Velocity, other.Bounds);
            // A lifted body ends on the top edge, not above it.
            var rise = MathF.Min(Speed, (own.Max.Y - bounds.Min.Y) / Clock.FrameLength);
            if (bounds.Min.Y > own.Center.Y)
                body.Velocity = new Vector2(velocity.X, MathF.Max(velocity.Y, rise));
            else if (bounds.Center.X > own.Center.X)
                body.Velocity = new Vector2(MathF.Max(velocity.X, 0), Speed);
        }
    }

    void IContactListener.ContactBegan(Collision2D contact) => touching.Add(contact.Other);

    void IContactListener.ContactEnded(Collision2D contact) => touching.Remove(contact.Other);
}
