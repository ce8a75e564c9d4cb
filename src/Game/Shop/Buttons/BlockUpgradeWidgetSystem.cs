using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>A widget beside a block that upgrades the block or its weapon, and disappears with what it upgrades.</summary>
public abstract class BlockUpgradeWidgetSystem : BlockWidgetSystem,
    IReactGlobalCommand<UpdateVisualRewardCounterCommand>, IReactGlobalCommand<RedrawUpgradeUICommand>,
    IReactCommand<AfterCommand<ProcessUpgradeCommand>>
{
    /// <summary>The block or weapon that is upgraded.</summary>
    protected AliveEntity Target { get; private set; }

    protected abstract int UpgradeId { get; }

    protected override bool IsNeeded => base.IsNeeded && Target.IsAlive;

    protected UIAccessMonoComponent Parts => Actor!.Parts();

    public override void InitSystem()
    {
        Target = FindTarget();
        Parts.GetButton(UIAccessIdentifierMap.Button)!.Clicked += ButtonClick;
        Redraw();
    }

    public void CommandGlobalReact(UpdateVisualRewardCounterCommand command)
    {
        if (command.CounterID == CounterIdentifierContainerMap.Gold)
            Redraw();
    }

    public void CommandGlobalReact(RedrawUpgradeUICommand command) => Redraw();

    public void CommandReact(AfterCommand<ProcessUpgradeCommand> command) => Actor!.ShowPaid();

    protected abstract AliveEntity FindTarget();

    protected abstract void Redraw(Entity target);

    protected void Write(int label, string text) => Parts.GetRichTextUGUI(label)!.Text = text;

    protected void Show(int part, bool isShown) => Parts.GetRectTransform(part)!.Host.Active = isShown;

    protected bool CanPlayerPay(Entity target) =>
        EntityManager.GetSingleComponent<UpgradesGlobalHolderComponent>()!.IsPlayerHasEnoughResources(UpgradeId, target);

    private void Redraw()
    {
        if (Target.IsAlive)
            Redraw(Target.Entity);
    }

    private void ButtonClick()
    {
        if (!IsLeaving && Target.IsAlive)
            EntityManager.Command(new ProcessUpgradeCommand { UpgradeId = UpgradeId, Owner = Owner, Target = Target.Entity });
    }
}
