namespace SceneEngine;

/// <param name="Part">How much of the line lies before the collider, 0 to 1; none when the line starts inside.</param>
public readonly record struct LineHit(Collider2D Collider, float Part);
