using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Player", "Location", "The most gold that one battle of the current location has brought so far")]
[JSONZeltSerialize]
public sealed class MaxCollectedGoldFromLocationComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}

[Documentation("Player", "Rewards", "From this time on, in UTC, the lobby gives gold again")]
[JSONZeltSerialize]
public sealed class PlayerGoldRewardUnlockTimeComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public DateTime value;
}
