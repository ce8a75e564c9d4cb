namespace SceneEngine;

/// <summary>A field with such an attribute is written in a way of its own in documents; in a list, each entry is.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public abstract class ValueFormAttribute : Attribute
{
    /// <inheritdoc cref="ValueForm"/>
    public abstract object? Read(DocumentValue value, Type type);
}
