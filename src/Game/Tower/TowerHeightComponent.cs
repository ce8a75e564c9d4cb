using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "How many blocks the tower can have, the hero included")]
public sealed class TowerHeightComponent : BaseComponent
{
    public int MaxBlocksCount = 7;
}
