using SceneEngine;

namespace Components;

/// <summary>Shows how much a storey or a fortress has suffered, by what lies over its picture.</summary>
public sealed class WallCracks : Script
{
    [Stored] private SceneObject cracks = null!;
    [Stored] private SceneObject holes = null!;

    /// <summary>The share of its health below which it has cracks.</summary>
    [Stored] private float cracked = 0.6f;

    /// <summary>The share of its health below which it has holes.</summary>
    [Stored] private float broken = 0.3f;

    /// <param name="health">What is left of its health, from 0 to 1.</param>
    public void Show(float health)
    {
        cracks.Active = health < cracked && health >= broken;
        holes.Active = health < broken;
    }

    protected override void Awake() => Show(1);
}
