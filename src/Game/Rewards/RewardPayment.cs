using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

internal static class RewardPayment
{
    /// <summary>Gives the player all of the reward, and shows it flying from one entity to the other.</summary>
    public static void Pay(this RewardDropData[] drops, Entity from, Entity to)
    {
        foreach (var drop in drops)
        {
            EntityManager.Command(new GlobalResourceRewardCommand
            {
                From = from.GetAliveEntity(),
                To = to.GetAliveEntity(),
                CounterID = drop.CounterIdentifierContainer.Id,
                DrawRule = drop.DrawRuleIdentifier.Id,
                Amount = drop.Amount,
            });
        }
    }
}
