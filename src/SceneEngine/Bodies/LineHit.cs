using System.Numerics;

namespace SceneEngine;

/// <param name="Point">Where the line enters the collider; its start when that lies inside.</param>
/// <param name="Part">How much of the line lies before that point, 0 to 1.</param>
public readonly record struct LineHit(Collider2D Collider, Vector2 Point, float Part);
