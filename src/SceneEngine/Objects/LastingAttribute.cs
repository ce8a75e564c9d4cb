namespace SceneEngine;

/// <summary>
/// Marks a field that stays as it is when an object is reset for its next user: the engine's own
/// bookkeeping, or a buffer that is filled again anyway.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class LastingAttribute : Attribute;
