using ZeltFramework.Core;

namespace Commands;

// A purchase or upgrade is asked of the world, which takes the price and then tells the entity that does the work.

public struct ProcessPurchaseCommand : IGlobalCommand
{
    public int PurchaseId;
    public Entity Owner;
    public Entity Target;
}

/// <summary>The price is paid.</summary>
public struct ExecutePurchaseCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

public struct ForceProcessPurchaseCommand : IGlobalCommand;

public struct ProcessUpgradeCommand : IGlobalCommand
{
    public int UpgradeId;
    public Entity Owner;
    public Entity Target;
}

/// <summary>The price is paid.</summary>
public struct ExecuteUpgradeCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

public struct RedrawUpgradeUICommand : IGlobalCommand;

public struct RedrawGenerationEnergyUICommand : IGlobalCommand;

public struct UpgradeEnergyCommand : IGlobalCommand;

public struct EnergyRewardRequestCommand : IGlobalCommand;

/// <summary>To the reward. It puts itself in the place of an owner or target that is missing or dead.</summary>
public struct ExecuteReward : ICommand
{
    public Entity? Owner;
    public Entity? Target;
}

/// <summary>Adds to the player's counter and shows the reward on its way from one entity to the other.</summary>
public struct GlobalResourceRewardCommand : IGlobalCommand
{
    public AliveEntity From;
    public AliveEntity To;
    public int CounterID;
    public int DrawRule;
    public int Amount;
}

public struct DrawGlobalResourceRewardCommand : ICommand
{
    public GlobalResourceRewardCommand GlobalResourceRewardCommand;
    public int PreviousValue;
    public int CurrentValue;
}

/// <summary>The shown counter follows the real one by this amount: at once for a price, on arrival for a reward.</summary>
public struct UpdateVisualRewardCounterCommand : IGlobalCommand
{
    public int CounterID;
    public int Amount;
}

/// <summary>Does what a purchase was paid for.</summary>
public interface IPurchaseSystem : IReactCommand<ExecutePurchaseCommand>
{
    /// <summary>Asked before anything is paid: false when there is no room for it.</summary>
    bool CanExecute(Entity? target) => true;
}

/// <summary>Carries out one upgrade.</summary>
public interface IUpgradeSystem : IReactCommand<ExecuteUpgradeCommand>
{
    /// <summary>Asked before anything is paid: false at the highest level.</summary>
    bool CanExecute(Entity? target);
}

/// <summary>Pays one reward.</summary>
public interface IRewardSystem : IReactCommand<ExecuteReward>;
