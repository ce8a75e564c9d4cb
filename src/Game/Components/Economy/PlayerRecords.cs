using ZeltFramework.Core;

namespace Components;

/// <summary>The most gold of a lost battle in this location.</summary>
public sealed class MaxCollectedGoldFromLocationComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}

/// <summary>From this time of the player's clock on the lobby gives gold again.</summary>
public sealed class PlayerGoldRewardUnlockTimeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public DateTime value;
}

/// <summary>How often the player has raised the energy that comes in a second.</summary>
public sealed class EnergyLevelComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}
