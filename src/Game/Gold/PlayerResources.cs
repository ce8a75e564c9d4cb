using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Player", "Counters", "The player's gold, which lasts from battle to battle until one is won")]
[JSONZeltSerialize]
public sealed class PlayerGoldComponent : SimpleIntCounterWithDiffBaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public override int Id => CounterIdentifierContainerMap.Gold;
}

[Documentation("Player", "Resources", "The gold of the current battle")]
public sealed class CollectedGoldComponent : SimpleIntCounterWithDiffBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.CollectedGold;
}

[Documentation("UI", "Player", "The gold that the player sees. It grows when the coins arrive.")]
public sealed class GoldWidgetCounterComponent : SimpleIntCounterWithDiffBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.Gold;
}
