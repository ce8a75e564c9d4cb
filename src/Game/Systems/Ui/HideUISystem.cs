using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Ends its window when it is told to hide.</summary>
public sealed class HideUISystem : BaseSystem, IReactCommand<HideUICommand>
{
    public override void InitSystem()
    {
    }

    public void CommandReact(HideUICommand command) => Owner.ZeltDestroyEndOfFrame();
}
