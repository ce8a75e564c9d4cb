namespace SceneEngine;

/// <summary>The direction in which a bar grows or children follow each other.</summary>
public enum Direction { Right, Left, Up, Down }
