using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Purchases", "Carries out a purchase if the player can pay for it and has room for it")]
public sealed class PurchaseGlobalSystem : BaseSystem, IReactGlobalCommand<ProcessPurchaseCommand>
{
    [Required] private PurchaseGlobalHolderComponent purchases = null!;

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(ProcessPurchaseCommand command)
    {
        if (!purchases.IsPlayerHasEnoughResources(command.PurchaseId))
            return;

        var purchase = purchases.PurchasesDictionary[command.PurchaseId];
        if (!purchase.TryGetComponent(out PurchaseCostHolderComponent? costs)
            || !purchase.TryGetSystem(out IPurchaseSystem? executor) || !executor.CanExecute(command.Target))
        {
            ZeltDebug.Log($"{purchase} cannot be carried out for {command.Target}");
            return;
        }

        var spent = SpendResources(costs);
        purchase.Command(new ExecutePurchaseCommand { Owner = command.Owner, Target = command.Target });
        EntityManager.Command(spent);
        command.Owner?.Command(new AfterCommand<ProcessPurchaseCommand> { Value = command });
    }

    /// <summary>
    /// Takes the first price from the player, and returns the command that updates the shown amount. A further price is only checked
    /// before, and not taken.
    /// </summary>
    private static UpdateVisualRewardCounterCommand SpendResources(PurchaseCostHolderComponent costHolder)
    {
        foreach (var (counterId, cost) in costHolder.Counters)
        {
            Wares.PlayersCounters.GetCounter<ICounter<int>>(counterId)!.ChangeValue(-cost.Value);
            return new() { CounterID = counterId, Amount = -cost.Value };
        }

        return default;
    }
}
