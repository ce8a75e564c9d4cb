using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Makes its object move by velocity and forces, and stop at solid colliders. The colliders at and below the object belong
/// to it. Nothing turns a body but the scripts that want to.
/// </summary>
public sealed class Body : Script
{
    private Vector2 force;

    /// <summary>Units a second. It lasts until somebody changes it, also while the body presses against a wall.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>
    /// Forces move a heavy body less, and of two solid bodies the lighter one gives way. That holds for a kinematic one too:
    /// the fallen do not hold up the tower.
    /// </summary>
    public float Mass { get; set; } = 1;

    /// <summary>0 floats, 1 falls like a stone.</summary>
    public float Gravity { get; set; }

    /// <summary>Moves by its velocity alone: no force, weight or collider changes its way.</summary>
    public bool IsKinematic { get; set; }

    public bool FreezeX { get; set; }
    public bool FreezeY { get; set; }

    /// <summary>The part of its speed that a falling body keeps when it hits something, 0 to 1.</summary>
    public float Bounce { get; set; }

    /// <summary>How fast a falling body comes to rest on what it lies on; 0 slides on for ever.</summary>
    public float Friction { get; set; }

    /// <summary>Pushes during the next step; whoever wants to push on calls it in every fixed update.</summary>
    public void AddForce(Vector2 force) => this.force += force;

    /// <summary>Changes the velocity at once.</summary>
    public void AddImpulse(Vector2 impulse)
    {
        if (!IsKinematic) Velocity += impulse / Mass;
    }

    protected internal override void Awake() => Engine.Bodies.Add(this);

    internal void Step(Vector2 gravity, float seconds)
    {
        if (!IsKinematic) Velocity += (gravity * Gravity + force / Mass) * seconds;
        force = Vector2.Zero;
        Velocity = Free(Velocity);
        Shift(Velocity * seconds);
    }

    internal bool GivesWayTo(Body? other) => !IsKinematic && (other is null || other.Mass > Mass || other.IsKinematic && other.Mass == Mass);

    /// <param name="away">Out of the collider that the body has run into.</param>
    internal void PushOut(Vector2 away, float depth)
    {
        Shift(away * depth);
        float impact = -Vector2.Dot(Velocity, away);
        // A walker keeps pressing, a falling body comes to rest.
        if (Gravity == 0 || impact <= 0) return;
        var along = Velocity + away * impact;
        float speed = along.Length(), lost = Friction * impact;
        along = speed > lost ? along * (1 - lost / speed) : Vector2.Zero;
        Velocity = along + away * (impact * Bounce);
    }

    private void Shift(Vector2 way)
    {
        way = Free(way);
        if (way != Vector2.Zero) Host.Position += new Vector3(way, 0);
    }

    private Vector2 Free(Vector2 way) => new(FreezeX ? 0 : way.X, FreezeY ? 0 : way.Y);
}
