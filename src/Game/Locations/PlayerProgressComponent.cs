using ZeltFramework.Core;

namespace Components;

[Documentation("Player", "The location that the player has reached, as its place in the order of locations")]
public sealed class PlayerProgressComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    [Field(0)] public int Value;
}
