using ZeltFramework.Core;

namespace Systems;

public sealed class RemoveComponentWorldSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
