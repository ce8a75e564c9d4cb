using ZeltFramework.Core;

namespace Components;

[Documentation("GameLogic", "The road that the tower has left behind in this location")]
public sealed class PlayerDistanceComponent : SimpleFloatCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.Distance;
}
