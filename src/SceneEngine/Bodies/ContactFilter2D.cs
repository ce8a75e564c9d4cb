namespace SceneEngine;

/// <summary>Which colliders a search finds.</summary>
/// <param name="Layers">One bit for each physics layer; documents list the layers by name.</param>
/// <param name="UseTriggers">Whether to find triggers too, or solid colliders only.</param>
public readonly record struct ContactFilter2D([property: PhysicsLayers] int Layers, bool UseTriggers = true)
{
    public static readonly ContactFilter2D Everything = new(-1);
}
