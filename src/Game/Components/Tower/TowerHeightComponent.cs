using ZeltFramework.Core;

namespace Components;

/// <summary>How many blocks the tower holds, the hero included.</summary>
public sealed class TowerHeightComponent : BaseComponent
{
    public int MaxBlocksCount = 7;

    /// <summary>Whether one more block fits on top of those that stand and those that are paid for.</summary>
    public bool HasRoom => Owner.TryGetComponent(out TowerBlocksHolderComponent? holder)
        && holder.Blocks.Count + holder.BlocksUnderConstruction < MaxBlocksCount;
}
