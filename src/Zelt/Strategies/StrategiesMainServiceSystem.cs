using ZeltFramework.Core;

namespace Systems;

[Documentation("Strategy", "Zelt", "Marks the entity that serves behaviour graphs")]
public sealed class StrategiesMainServiceSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
