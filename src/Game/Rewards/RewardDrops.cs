using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Resources", "The rewards that the entity pays at each ExecuteReward command")]
public sealed class ResourceDropRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

[Documentation("Resources", "Rewards", "The rewards that a fortress pays when it falls")]
public sealed class ResourceDropOnDeathRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

[Documentation("Resources", "The counter that a reward raises and how the reward is shown; its amount is calculated each time")]
public sealed class SimpleResourceDropRewardComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;
    public DrawRuleIdentifier DrawRuleIdentifier = null!;
}

[Documentation("Player", "Rewards", "The least gold that the lobby gives")]
public sealed class MinimalGoldRewardComponent : BaseComponent
{
    public int value = 500;
}

public struct RewardDropData
{
    /// <summary>The player's counter that grows.</summary>
    public CounterIdentifierContainer CounterIdentifierContainer;

    /// <summary>How the reward is shown on its way.</summary>
    public DrawRuleIdentifier DrawRuleIdentifier;

    public int Amount;
}
