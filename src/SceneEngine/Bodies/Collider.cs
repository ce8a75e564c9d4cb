namespace SceneEngine;

/// <summary>A three-dimensional shape. Scenes only contain <see cref="Collider2D"/>; nothing creates this one.</summary>
public sealed class Collider;
