using ZeltFramework.Core;

namespace Components;

[Documentation("Enemy", "The line of the road on which the entity walks, by its identifier")]
public sealed class RoadLineComponent : BaseComponent
{
    public int LineId;
}
