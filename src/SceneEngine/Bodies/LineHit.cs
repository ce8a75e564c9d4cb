namespace SceneEngine;

/// <param name="Part">Where the line enters the collider, from 0 (its start) to 1 (its end); 0 when the line starts inside.</param>
public readonly record struct LineHit(Collider2D Collider, float Part);
