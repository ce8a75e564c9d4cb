namespace SceneEngine;

/// <summary>What a solid body with depth is told of a contact.</summary>
public sealed class Collision;
