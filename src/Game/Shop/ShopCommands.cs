using ZeltFramework.Core;

namespace Commands;

// To buy or upgrade something, send the request to the world. The price is taken, and then the purchase's or upgrade's own entity does the
// work. The request's owner gets an AfterCommand, but only if the player got what they asked for.

[Documentation("Purchases", "The player wants to buy something")]
public struct ProcessPurchaseCommand : IGlobalCommand
{
    public int PurchaseId;
    public Entity Owner;
    public Entity Target;
}

[Documentation("Purchases", "To a purchase whose price has been paid: carry it out")]
public struct ExecutePurchaseCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

[Documentation("Purchases", "A request to buy something without paying; no system reacts to it")]
public struct ForceProcessPurchaseCommand : IGlobalCommand;

[Documentation("Upgrade", "The player wants to upgrade something")]
public struct ProcessUpgradeCommand : IGlobalCommand
{
    public int UpgradeId;
    public Entity Owner;
    public Entity Target;
}

[Documentation("Upgrade", "To an upgrade whose price has been paid: carry it out")]
public struct ExecuteUpgradeCommand : ICommand
{
    public Entity Owner;
    public Entity Target;
}

[Documentation("UI", "Visual", "Something was upgraded: widgets that show upgrades have to be redrawn")]
public struct RedrawUpgradeUICommand : IGlobalCommand;

[Documentation("Purchases", "Carries out one purchase")]
public interface IPurchaseSystem : IReactCommand<ExecutePurchaseCommand>
{
    /// <summary>Asked before the price is taken. False when there is no room for what would be bought.</summary>
    bool CanExecute(Entity? target) => true;
}

[Documentation("Upgrade", "Carries out one upgrade")]
public interface IUpgradeSystem : IReactCommand<ExecuteUpgradeCommand>
{
    /// <summary>Asked before the price is taken. False at the highest level, or when the target is gone.</summary>
    bool CanExecute(Entity? target);
}
