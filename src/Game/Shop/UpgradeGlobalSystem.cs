using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Purchases", "Carries out an upgrade if the player can pay for it. At the highest level nothing is taken.")]
public sealed class UpgradeGlobalSystem : BaseSystem, IReactGlobalCommand<ProcessUpgradeCommand>
{
    [Required] private UpgradesGlobalHolderComponent upgrades = null!;

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(ProcessUpgradeCommand command)
    {
        if (!upgrades.UpgradesDictionary.TryGetValue(command.UpgradeId, out var upgrade))
        {
            ZeltDebug.Log($"{nameof(UpgradeGlobalSystem)}: Upgrade with id {command.UpgradeId} not found");
            return;
        }

        if (!upgrade.TryGetSystem(out IUpgradeSystem? executor) || !executor.CanExecute(command.Target))
        {
            ZeltDebug.Log($"{upgrade} cannot be carried out for {command.Target}");
            return;
        }

        if (!upgrade.TryGetComponent(out UpgradeCostHolderComponent? costs))
        {
            ZeltDebug.Log($"{nameof(UpgradeGlobalSystem)}: {command.UpgradeId} doesn't have UpgradeCostHolderComponent");
        }
        else if (!upgrades.IsPlayerHasEnoughResources(command.UpgradeId, command.Target))
        {
            ZeltDebug.Log($"{nameof(UpgradeGlobalSystem)}: Player doesn't have Resources for {command.UpgradeId}");
            return;
        }
        else
        {
            var (level, stage) = UpgradesGlobalHolderComponent.StepOf(command.Target);
            if (costs.TryGetCostForLevelStage(level, stage, out var cost))
                SpendResources(cost.CostCountersContainer.Counters);
        }

        upgrade.Command(new ExecuteUpgradeCommand { Owner = command.Owner, Target = command.Target });
        command.Owner?.Command(new AfterCommand<ProcessUpgradeCommand> { Value = command });
    }

    private static void SpendResources(Dictionary<int, ICostCounter> costs)
    {
        foreach (var (counterId, cost) in costs)
        {
            Wares.PlayersCounters.GetCounter<ICounter<int>>(counterId)!.ChangeValue(-cost.Value);
            EntityManager.Command(new UpdateVisualRewardCounterCommand { CounterID = counterId, Amount = -cost.Value });
        }
    }
}
