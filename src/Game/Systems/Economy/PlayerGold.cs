using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

internal static class PlayerGold
{
    /// <summary>Gives the player gold at once, and shows it.</summary>
    public static void GiveGold(this World world, int amount)
    {
        world.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(amount);
        world.Command(new UpdateVisualRewardCounterCommand { CounterID = CounterIdentifierContainerMap.Gold, Amount = amount });
    }

    /// <summary>What a battle that was not won has brought is the player's.</summary>
    public static void KeepCollectedGold(this World world)
    {
        var collected = world.GetSingleComponent<CollectedGoldComponent>()!.Value;
        var record = world.GetSingleComponent<MaxCollectedGoldFromLocationComponent>()!;
        record.Value = Math.Max(record.Value, collected);
        world.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(collected);
    }
}
