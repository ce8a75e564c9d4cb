using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Player", "The location that the player has reached, as its place in the order of locations")]
[JSONZeltSerialize]
public sealed class PlayerProgressComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    [Field(0)] public int Value;
}
