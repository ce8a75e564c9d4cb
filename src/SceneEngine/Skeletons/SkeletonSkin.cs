namespace SceneEngine;

/// <summary>The pictures that a skeleton's parts wear.</summary>
public sealed class SkeletonSkin;
