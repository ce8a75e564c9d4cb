using ZeltFramework.Core;

namespace Components;

/// <summary>The road that the tower has left behind in this location.</summary>
public sealed class PlayerDistanceComponent : SimpleFloatCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.Distance;
}
