namespace SceneEngine;

/// <summary>How a way leads through its points.</summary>
public enum PathType { Linear, CubicBezier }
