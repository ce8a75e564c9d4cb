using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Resources", "What the entity gives whenever it is told to pay")]
public sealed class ResourceDropRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

[Documentation("Resources", "Rewards", "What a fortress gives as it falls")]
public sealed class ResourceDropOnDeathRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

[Documentation("Resources", "What a reward gives whose amount is worked out each time")]
public sealed class SimpleResourceDropRewardComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;
    public DrawRuleIdentifier DrawRuleIdentifier = null!;
}

[Documentation("Player", "Rewards", "The lobby gives at least so much gold")]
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
