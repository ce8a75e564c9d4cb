namespace SceneEngine;

/// <summary>An object that begins anew keeps this field: it is the engine's own bookkeeping, or room that is filled again anyway.</summary>
[AttributeUsage(AttributeTargets.Field)]
internal sealed class LastingAttribute : Attribute;
