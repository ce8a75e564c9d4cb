using SceneEngine;

namespace Components;

/// <summary>Shows how much a storey has suffered by the cracks that lie over its picture.</summary>
public sealed class StoreyCracks : Script
{
    [Stored] private SceneObject cracks = null!;
    [Stored] private SceneObject holes = null!;

    /// <summary>The share of its health below which the storey has cracks.</summary>
    [Stored] private float cracked = 0.6f;

    /// <summary>The share of its health below which the storey has holes.</summary>
    [Stored] private float broken = 0.3f;

    /// <param name="health">What is left of the storey's health, from 0 to 1.</param>
    public void Show(float health)
    {
        cracks.Active = health < cracked && health >= broken;
        holes.Active = health < broken;
    }

    protected override void Awake() => Show(1);

    protected override void OnDisable() => Show(1);
}
