using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Player", "Purchases", "On the purchase of energy: raises the player's energy per second")]
public sealed class EnergyUpdatePurchaseSystem : BaseSystem, IPurchaseSystem,
    IReactGlobalCommand<PlayerWasLoadedCommand>, IReactGlobalCommand<UpdatePurchaseDataCommand>, IReactGlobalCommand<ResetStateCommand>
{
    [Required] private EnergyUpgradeComponent energyUpgrade = null!;
    [Required] private GoldCostComponent goldCost = null!;
    [Single] private EnergyLevelComponent energyLevel = null!;

    public override void InitSystem() => UpdatePrice();

    public void CommandGlobalReact(PlayerWasLoadedCommand command) => UpdatePrice();

    public void CommandGlobalReact(UpdatePurchaseDataCommand command) => UpdatePrice();

    /// <summary>Updates the price, since a won battle sets the energy level back to 0.</summary>
    public void CommandGlobalReact(ResetStateCommand command) => UpdatePrice();

    public void CommandReact(ExecutePurchaseCommand command)
    {
        EntityManager.GetSingleComponent<PlayerTutorialProgressComponent>()!.IsUpgradedEnergyFirstTime = true;
        energyLevel.Value++;
        EntityManager.GetSingleComponent<EnergyGenerationComponent>()!.SetValue(energyUpgrade.GetRegenerationValue(energyLevel.Value));
        UpdatePrice();
        EntityManager.Command(new RedrawGenerationEnergyUICommand());
        EntityManager.Command(new SaveCommand());
    }

    private void UpdatePrice() => goldCost.SetValue(energyUpgrade.GetUpgradeCost(energyLevel.Value));
}
