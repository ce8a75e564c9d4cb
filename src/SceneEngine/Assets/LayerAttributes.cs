namespace SceneEngine;

/// <summary>Documents write this number as the name of a sorting layer.</summary>
public sealed class SortingLayerAttribute : ValueFormAttribute
{
    public override object Read(DocumentValue value, Type type) => EngineForms.SortingLayer(value);
}

/// <summary>Documents write this number as the name of a physics layer.</summary>
public sealed class PhysicsLayerAttribute : ValueFormAttribute
{
    public override object Read(DocumentValue value, Type type) => EngineForms.PhysicsLayer(value);
}
