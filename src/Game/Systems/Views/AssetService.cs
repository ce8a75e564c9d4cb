using ZeltFramework.Core;

namespace Systems;

public sealed class AssetService : BaseSystem
{
    public override void InitSystem()
    {
    }
}
