using ZeltFramework.Core;

namespace Systems;

[Documentation("Strategy", "Zelt", "Marks the entity whose systems serve all behaviour graphs of the world")]
public sealed class StrategiesMainServiceSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
