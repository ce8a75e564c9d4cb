namespace SceneEngine;

/// <summary>A contact between three-dimensional shapes. Scenes only report <see cref="Collision2D"/>; nothing creates this one.</summary>
public sealed class Collision;
