using ZeltFramework.Core;

namespace Components;

/// <summary>The line of the road on which the entity walks, by its identifier.</summary>
public sealed class RoadLineComponent : BaseComponent
{
    public int LineId;
}
