using ZeltFramework.Core;

namespace Components;

[Documentation("GameLogic", "How far the tower has rolled in this location")]
public sealed class PlayerDistanceComponent : SimpleFloatCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.Distance;
}
