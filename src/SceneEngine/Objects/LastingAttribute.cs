namespace SceneEngine;

/// <summary>
/// Marks a field that keeps its value when a pooled object is reset: the engine's own bookkeeping, or a
/// buffer that is filled again anyway.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class LastingAttribute : Attribute;
