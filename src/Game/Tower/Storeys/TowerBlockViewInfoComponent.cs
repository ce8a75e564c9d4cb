using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "On a block and on the hero: their height in the tower")]
public sealed class TowerBlockViewInfoComponent : BaseComponent
{
    /// <summary>Measured when the block was made; empty for a block without pictures. Only the height counts.</summary>
    [NonSerialized] public Bounds BlockBounds;

    public float Height => BlockBounds.Size.Y;
}
