using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>What the entity gives whenever it is told to pay.</summary>
public sealed class ResourceDropRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

/// <summary>What a fortress gives as it falls.</summary>
public sealed class ResourceDropOnDeathRewardComponent : BaseComponent
{
    public RewardDropData[] RewardDrops = [];
}

/// <summary>What a reward gives whose amount is worked out each time.</summary>
public sealed class SimpleResourceDropRewardComponent : BaseComponent
{
    public CounterIdentifierContainer CounterIdentifierContainer = null!;
    public DrawRuleIdentifier DrawRuleIdentifier = null!;
}

/// <summary>The lobby gives at least so much gold.</summary>
public sealed class MinimalGoldRewardComponent : BaseComponent
{
    public int value = 500;
}

public struct RewardDropData
{
    /// <summary>Which of the player's counters grows.</summary>
    public CounterIdentifierContainer CounterIdentifierContainer;

    /// <summary>How that is shown.</summary>
    public DrawRuleIdentifier DrawRuleIdentifier;

    public int Amount;
}
