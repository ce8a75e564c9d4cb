using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Moves its object by velocity and forces, and stops it at solid colliders. The colliders on the
/// object and below it belong to the body. Physics never rotates a body; only scripts do.
/// </summary>
public sealed class Body : Script
{
    private Vector2 force;

    /// <summary>Units per second. A body without gravity keeps it even while a wall stops the body.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>
    /// Forces move a heavy body less, and of two solid bodies the lighter one gives way. Kinematic
    /// bodies, too, only stop bodies that are not heavier, so fallen enemies cannot hold up the tower.
    /// </summary>
    public float Mass { get; set; } = 1;

    /// <summary>How strongly gravity pulls the body: at 0 it floats, at 1 it falls like a stone.</summary>
    public float Gravity { get; set; }

    /// <summary>True lets only velocity move the body: forces, gravity and other colliders have no effect on it.</summary>
    public bool IsKinematic { get; set; }

    public bool FreezeY { get; set; }

    /// <summary>The part of its speed, 0 to 1, with which a body with gravity bounces off what it hits.</summary>
    public float Bounce { get; set; }

    /// <summary>How fast friction stops a body with gravity on what it lies on; at 0 it slides on for ever.</summary>
    public float Friction { get; set; }

    /// <summary>Pushes the body during the next step. For a lasting push, call it in every fixed update.</summary>
    public void AddForce(Vector2 force) => this.force += force;

    /// <summary>Changes the velocity at once.</summary>
    public void AddImpulse(Vector2 impulse)
    {
        if (!IsKinematic)
            Velocity += impulse / Mass;
    }

    protected internal override void Awake() => Engine.Bodies.Add(this);

    internal void Step(Vector2 gravity, float seconds)
    {
        if (!IsKinematic)
            Velocity += (gravity * Gravity + force / Mass) * seconds;
        force = Vector2.Zero;
        Velocity = Free(Velocity);
        Shift(Velocity * seconds);
    }

    internal bool GivesWayTo(Body? other) => !IsKinematic && (other is null || other.Mass > Mass || other.IsKinematic && other.Mass == Mass);

    /// <param name="away">The direction out of the collider that the body overlaps.</param>
    internal void PushOut(Vector2 away, float depth)
    {
        Shift(away * depth);
        var impact = -Vector2.Dot(Velocity, away);
        // Without gravity the body is a walker and keeps pressing; a falling body loses speed in the impact.
        if (Gravity == 0 || impact <= 0)
            return;

        var along = Velocity + away * impact;
        float speed = along.Length(), lost = Friction * impact;
        along = speed > lost ? along * (1 - lost / speed) : Vector2.Zero;
        Velocity = along + away * (impact * Bounce);
    }

    private void Shift(Vector2 way)
    {
        way = Free(way);
        if (way != Vector2.Zero)
            Host.Position += new Vector3(way, 0);
    }

    private Vector2 Free(Vector2 way) => FreezeY ? way with { Y = 0 } : way;
}
