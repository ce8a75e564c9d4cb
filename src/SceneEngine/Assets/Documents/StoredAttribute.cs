namespace SceneEngine;

/// <summary>Lets documents set this field although it is not public, and copies include it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class StoredAttribute : Attribute;
