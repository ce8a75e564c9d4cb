using ZeltFramework.Core;

namespace Systems;

public sealed class DestroyEntityWorldSystem : BaseSystem
{
    public override void InitSystem()
    {
    }
}
