namespace SceneEngine;

/// <summary>The shape of a body with depth.</summary>
public sealed class Collider;
