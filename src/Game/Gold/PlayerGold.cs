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
    /// <param name="kept">What they have of it already.</param>
    /// <returns>What they have of it now.</returns>
    public static int KeepCollectedGold(this World world, int kept = 0)
    {
        var collected = world.GetSingleComponent<CollectedGoldComponent>()!.Value;
        if (collected <= kept)
            return kept;

        var record = world.GetSingleComponent<MaxCollectedGoldFromLocationComponent>()!;
        record.Value = Math.Max(record.Value, collected);
        world.GetSingleComponent<PlayerGoldComponent>()!.ChangeValue(collected - kept);
        return collected;
    }
}
