using ZeltFramework.Core;

namespace Commands;

// A purchase or upgrade is asked of the world, which takes the price and then tells the entity that does the work.

[Documentation("Purchases", "The player wants to buy something")]
public struct ProcessPurchaseCommand : IGlobalCommand
{
    public int PurchaseId;
    public Entity Owner;
    public Entity Target;
}

[Documentation("Purchases", "Do what was bought: the price is paid")]
public struct ExecutePurchaseCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

[Documentation("Purchases", "Buys something without asking for its price")]
public struct ForceProcessPurchaseCommand : IGlobalCommand;

[Documentation("Upgrade", "The player wants to raise something to its next level")]
public struct ProcessUpgradeCommand : IGlobalCommand
{
    public int UpgradeId;
    public Entity Owner;
    public Entity Target;
}

[Documentation("Upgrade", "Carry out the upgrade: the price is paid")]
public struct ExecuteUpgradeCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

[Documentation("UI", "Visual", "Something has reached its next level: what shows upgrades is out of date")]
public struct RedrawUpgradeUICommand : IGlobalCommand;

[Documentation("UI", "Player", "Another amount of energy comes in a second")]
public struct RedrawGenerationEnergyUICommand : IGlobalCommand;

[Documentation("Player", "Resources", "Raises the energy that comes in a second")]
public struct UpgradeEnergyCommand : IGlobalCommand;

[Documentation("Player", "Resources", "The player asks for a portion of energy")]
public struct EnergyRewardRequestCommand : IGlobalCommand;

/// <summary>To the reward. It puts itself in the place of an owner or target that is missing or dead.</summary>
public struct ExecuteReward : ICommand
{
    public Entity? Owner;
    public Entity? Target;
}

[Documentation("Resources", "Rewards", "Adds to the player's counter and shows the reward on its way from one entity to the other")]
public struct GlobalResourceRewardCommand : IGlobalCommand
{
    public AliveEntity From;
    public AliveEntity To;
    public int CounterID;
    public int DrawRule;
    public int Amount;
}

[Documentation("DrawRule", "Resources", "Shows a reward on its way")]
public struct DrawGlobalResourceRewardCommand : ICommand
{
    public GlobalResourceRewardCommand GlobalResourceRewardCommand;
    public int PreviousValue;
    public int CurrentValue;
}

/// <summary>The shown counter follows the real one by this amount: at once for a price, on arrival for a reward.</summary>
[Documentation("Counters", "Visual", "Rewards", "we send this command to update visual ui counter, after visual scenario")]
public struct UpdateVisualRewardCounterCommand : IGlobalCommand
{
    public int CounterID;
    public int Amount;
}

[Documentation("Purchases", "Does what a purchase was paid for")]
public interface IPurchaseSystem : IReactCommand<ExecutePurchaseCommand>
{
    /// <summary>Asked before anything is paid: false when there is no room for it.</summary>
    bool CanExecute(Entity? target) => true;
}

[Documentation("Upgrade", "Carries out one upgrade")]
public interface IUpgradeSystem : IReactCommand<ExecuteUpgradeCommand>
{
    /// <summary>Asked before anything is paid: false at the highest level.</summary>
    bool CanExecute(Entity? target);
}

[Documentation("Resources", "Rewards", "Pays one reward")]
public interface IRewardSystem : IReactCommand<ExecuteReward>;
