namespace SceneEngine;

/// <summary>Documents can set this field although it is not public, and copies carry it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;
