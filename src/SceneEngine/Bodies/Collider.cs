namespace SceneEngine;

/// <summary>The shape of a body with depth.</summary>
public sealed class Collider;

/// <summary>A body with depth that a search along a line met.</summary>
public readonly record struct RaycastHit(Collider Collider);
