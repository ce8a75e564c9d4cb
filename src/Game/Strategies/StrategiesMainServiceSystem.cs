using ZeltFramework.Core;

namespace Systems;

public sealed class StrategiesMainServiceSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
