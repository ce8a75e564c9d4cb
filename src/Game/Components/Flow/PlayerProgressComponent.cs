using ZeltFramework.Core;

namespace Components;

/// <summary>The location that the player has reached, as its place in the order of locations.</summary>
public sealed class PlayerProgressComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    public int Value;
}
