namespace SceneEngine;

/// <summary>How a path connects its points.</summary>
public enum PathType { Linear, CubicBezier }
