using ZeltFramework.Core;

namespace Components;

/// <summary>The player's gold, which lasts from battle to battle.</summary>
public sealed class PlayerGoldComponent : SimpleIntCounterWithDiffBaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public override int Id => CounterIdentifierContainerMap.Gold;
}

/// <summary>The gold of the current battle.</summary>
public sealed class CollectedGoldComponent : SimpleIntCounterWithDiffBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.CollectedGold;
}

/// <summary>The gold that the player sees. It grows when the coins arrive.</summary>
public sealed class GoldWidgetCounterComponent : SimpleIntCounterWithDiffBaseComponent
{
    public override int Id => CounterIdentifierContainerMap.Gold;
}

/// <summary>What the player's abilities use up in a battle.</summary>
public sealed class PlayerEnergyComponent : SimpleIntCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.Energy;
}

/// <summary>The energy that comes in a second.</summary>
public sealed class EnergyGenerationComponent : SimpleFloatCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.EnergyRegeneration;
}
