using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Player", "Location", "The most gold of a lost battle in this location")]
[JSONZeltSerialize]
public sealed class MaxCollectedGoldFromLocationComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}

[Documentation("Player", "Rewards", "From this time of the player's clock on the lobby gives gold again")]
[JSONZeltSerialize]
public sealed class PlayerGoldRewardUnlockTimeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public DateTime value;
}
