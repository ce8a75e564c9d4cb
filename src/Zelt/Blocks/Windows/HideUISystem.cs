using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Visual", "Closes its window by command")]
[BluePrint]
public sealed class HideUISystem : BaseSystem, IHaveActor, IReactCommand<HideUICommand>
{
    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void CommandReact(HideUICommand command)
    {
        Actor?.SceneObject.Get<FadingOut>()?.Leave();
        Owner.ZeltDestroyEndOfFrame();
    }
}
