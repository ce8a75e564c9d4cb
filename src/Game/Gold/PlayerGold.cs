using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

internal static class PlayerGold
{
    /// <summary>Gives the player gold, and updates the gold that is shown.</summary>
    public static void Give(int amount)
    {
        EntityManager.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(amount);
        EntityManager.Command(new UpdateVisualRewardCounterCommand { CounterID = CounterIdentifierContainerMap.Gold, Amount = amount });
    }
}
