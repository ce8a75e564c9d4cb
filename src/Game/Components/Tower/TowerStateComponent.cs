using ZeltFramework.Core;

namespace Components;

/// <summary>The tower as the player's save keeps it: its blocks by their places from the bottom up, without the hero.</summary>
public sealed class TowerStateComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public Dictionary<int, BlockData> BlocksData = [];

    public void ClearData() => BlocksData.Clear();
}

/// <summary>A saved block.</summary>
public struct BlockData
{
    public int BlockContainerId;
    public int Level;
    public int SellCost;
    public WeaponData WeaponData;
}
