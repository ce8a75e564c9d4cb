using ZeltFramework.Core;

namespace Systems;

public sealed class PoolingSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
