using ZeltFramework.Core;

namespace Systems;

public sealed class StateUpdateSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
