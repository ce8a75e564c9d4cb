using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Carries out one kind of upgrade, with prices from a table. Selling the block gives them back.</summary>
public abstract class BaseUpgradeSystem : BaseSystem, IUpgradeSystem,
    IReactGlobalCommand<PlayerWasLoadedCommand>, IReactGlobalCommand<UpdateUpgradeDataCommand>
{
    [Required] private UpgradeCostHolderComponent upgradeCostHolder = null!;

    public override void InitSystem()
    {
        upgradeCostHolder.Clear();
        FillCosts();
    }

    public void CommandGlobalReact(PlayerWasLoadedCommand command) => InitSystem();

    public void CommandGlobalReact(UpdateUpgradeDataCommand command) => InitSystem();

    public abstract bool CanExecute(Entity? target);

    public void CommandReact(ExecuteUpgradeCommand command)
    {
        if (!CanExecute(command.Target))
            return;

        var (level, stage) = UpgradesGlobalHolderComponent.StepOf(command.Target);
        if (upgradeCostHolder.TryGetCostCounter(level, stage, CounterIdentifierContainerMap.Gold, out var price))
            BlockOf(command.Target)?.SellPrice().ChangeValue(price.Value);
        Upgrade(command.Target, level, stage);
        EntityManager.Command(new RedrawUpgradeUICommand());
        EntityManager.Command(new SaveCommand());
    }

    protected abstract void FillCosts();

    protected void AddCost(int level, int stage, int gold)
    {
        var price = new DefaultIntCostCounter { Id = CounterIdentifierContainerMap.Gold };
        price.SetValue(gold);
        upgradeCostHolder.AddCostCounter(level, stage, price);
    }

    /// <summary>The block whose selling price grows by the price of the upgrade.</summary>
    protected abstract Entity? BlockOf(Entity target);

    protected abstract void Upgrade(Entity target, int level, int stage);
}
