using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("UI", "Player", "Shows what the next level of energy costs and brings")]
public sealed class EnergyRegenerationUpgradeWidgetSystem : BaseSystem, IHaveActor, IReactGlobalCommand<RedrawGenerationEnergyUICommand>
{
    public Actor? Actor { get; set; }

    public override void InitSystem() => DrawEnergyRegeneration();

    public void CommandGlobalReact(RedrawGenerationEnergyUICommand command) => DrawEnergyRegeneration();

    public void DrawEnergyRegeneration()
    {
        Actor!.WriteText($"{EntityManager.GetSingleComponent<EnergyUpgradeCostProviderComponent>()!.GetCurrentUpgradeCost()}");
        var upgrade = EntityManager.GetSingleComponent<EnergyUpgradeComponent>()!;
        var level = EntityManager.GetSingleComponent<EnergyLevelComponent>()!.Value;
        Actor!.SceneObject.GetInTree<UpgradeGain>()?.Show(upgrade.GetRegenerationValue(level), upgrade.GetRegenerationValue(level + 1));
    }
}
