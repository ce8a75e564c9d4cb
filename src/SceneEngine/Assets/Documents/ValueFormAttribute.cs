namespace SceneEngine;

/// <summary>Marks a field that documents write in a special way. On a list it applies to each entry.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public abstract class ValueFormAttribute : Attribute
{
    /// <inheritdoc cref="ValueForm"/>
    public abstract object? Read(DocumentValue value, Type type);
}
