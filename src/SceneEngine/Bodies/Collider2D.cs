namespace SceneEngine;

/// <summary>The shape of a flat body.</summary>
public sealed class Collider2D;
