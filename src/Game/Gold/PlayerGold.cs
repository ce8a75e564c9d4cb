using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

internal static class PlayerGold
{
    /// <summary>Gives the player gold, and updates the gold that is shown.</summary>
    public static void GiveGold(this World world, int amount)
    {
        world.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(amount);
        world.Command(new UpdateVisualRewardCounterCommand { CounterID = CounterIdentifierContainerMap.Gold, Amount = amount });
    }
}
