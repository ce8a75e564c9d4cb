namespace SceneEngine;

/// <param name="Distance">From the start of the search to the place where it meets the collider; 0 when it starts inside.</param>
public readonly record struct RaycastHit(Collider Collider, float Distance);
