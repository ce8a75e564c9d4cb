using ZeltFramework.Core;

namespace Components;

/// <summary>A price. It has the identifier of the player's counter from which it is paid.</summary>
public interface ICostCounter : ICounter<int>;

[Documentation("Player", "Purchases", "What a purchase costs in gold")]
public sealed class GoldCostComponent : SimpleIntCounterBaseComponent, ICostCounter
{
    public override int Id => CounterIdentifierContainerMap.Gold;
}

[Documentation("Player", "Purchases", "What an ability costs in energy")]
public sealed class EnergyCostComponent : SimpleIntCounterBaseComponent, ICostCounter
{
    public override int Id => CounterIdentifierContainerMap.Energy;
}

[Documentation("Purchases", "What the player gets back for a block")]
public sealed class SellCostComponent : SimpleIntCounterBaseComponent, ICostCounter
{
    public override int Id => CounterIdentifierContainerMap.SellCost;
}

/// <summary>A price that is computed while the game runs.</summary>
public sealed class DefaultIntCostCounter : DefaultIntCounter, ICostCounter;
