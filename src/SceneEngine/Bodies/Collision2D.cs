namespace SceneEngine;

/// <summary>What a solid flat body is told of a contact.</summary>
public sealed class Collision2D;
