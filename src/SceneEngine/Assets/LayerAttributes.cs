using System.Text.Json;

namespace SceneEngine;

/// <summary>Marks a number that documents write as the name of a sorting layer.</summary>
public sealed class SortingLayerAttribute : ValueFormAttribute
{
    public override object Read(DocumentValue value, Type type) => EngineForms.SortingLayer(value);
}

/// <summary>Marks a number that documents write as the name of a physics layer.</summary>
public sealed class PhysicsLayerAttribute : ValueFormAttribute
{
    public override object Read(DocumentValue value, Type type) => EngineForms.PhysicsLayer(value);
}

/// <summary>
/// Marks a number with one bit for each physics layer. Documents write it as a list of layer names or as the name of a group.
/// </summary>
public sealed class PhysicsLayersAttribute : ValueFormAttribute
{
    public override object Read(DocumentValue value, Type type)
    {
        if (value.Json.ValueKind == JsonValueKind.String)
            return EngineForms.PhysicsGroup(value);

        var layers = 0;
        foreach (var name in value.Items())
            layers |= 1 << EngineForms.PhysicsLayer(name);
        return layers;
    }
}
