using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "On a block and on the hero: how much room they take in the tower")]
public sealed class TowerBlockViewInfoComponent : BaseComponent
{
    /// <summary>Measured when the block came into being; empty for one that shows nothing. Only its height counts.</summary>
    [NonSerialized] public Bounds BlockBounds;

    public float Height => BlockBounds.Size.Y;
}
