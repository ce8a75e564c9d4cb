using ZeltFramework.Core;

namespace Components;

[Documentation("Player", "Location", "The most gold of a lost battle in this location")]
public sealed class MaxCollectedGoldFromLocationComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}

[Documentation("Player", "Rewards", "From this time of the player's clock on the lobby gives gold again")]
public sealed class PlayerGoldRewardUnlockTimeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public DateTime value;
}
