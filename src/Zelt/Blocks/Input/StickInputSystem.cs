using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Zelt", "Input", "Passes touches of the stick's panel on to the system that moves the stick")]
[BluePrint]
public sealed class StickInputSystem : BaseSystem, IHaveActor, IAfterEntityInit
{
    private StickPanelWidget? stickPanel;
    private IStickFollowSystem followSystem = null!;

    /// <summary>While this is set, the stick cannot be held.</summary>
    public bool IsPinched { get; set; }

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void AfterEntityInit()
    {
        followSystem = Owner.GetSystem<IStickFollowSystem>()!;
        stickPanel = Actor!.SceneObject.GetInTree<StickPanelWidget>();
        if (stickPanel is null)
            return;

        stickPanel.Dragged += followSystem.ProcessDrag;
        stickPanel.PointerDown += followSystem.ProcessPointerDown;
        stickPanel.PointerUp += followSystem.ProcessPointerUp;
    }

    public override void Dispose()
    {
        base.Dispose();
        if (stickPanel is null)
            return;

        stickPanel.Dragged -= followSystem.ProcessDrag;
        stickPanel.PointerDown -= followSystem.ProcessPointerDown;
        stickPanel.PointerUp -= followSystem.ProcessPointerUp;
    }
}
