using ZeltFramework.Core;

namespace Components;

/// <summary>How many blocks the tower holds, the hero included.</summary>
public sealed class TowerHeightComponent : BaseComponent
{
    public int MaxBlocksCount = 7;
}
