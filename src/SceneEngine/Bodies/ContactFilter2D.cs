namespace SceneEngine;

/// <summary>Which colliders a search finds.</summary>
/// <param name="Layers">A bit for each physics layer; documents name the layers in a list.</param>
/// <param name="UseTriggers">Triggers too, not only solid colliders.</param>
public readonly record struct ContactFilter2D([property: PhysicsLayers] int Layers, bool UseTriggers = true)
{
    public static readonly ContactFilter2D Everything = new(-1);
}
