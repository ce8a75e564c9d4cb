using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Player", "Resources", "The energy per second at each energy level, and the price of the next level")]
public sealed class EnergyUpgradeComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private float regenerationBaseValue = 0.2f;
    [Stored] private float regenerationUpgradeValue = 0.02f;
    [Stored] private int upgradeBaseCost = 9;
    [Stored] private float upgradeCostUpgradeMultiplier = 1.18f;

    public void Setup(EnergyUpgradeDataContainer data)
    {
        regenerationBaseValue = data.RegenerationBaseValue;
        regenerationUpgradeValue = data.RegenerationUpgradeValue;
        upgradeBaseCost = data.UpgradeBaseCost;
        upgradeCostUpgradeMultiplier = data.UpgradeCostUpgradeMultiplier;
    }

    public float GetRegenerationValue(int level) => regenerationBaseValue + regenerationUpgradeValue * level;

    /// <summary>The price of the step from this level to the next. It grows from level to level, and is rounded each time.</summary>
    public int GetUpgradeCost(int level)
    {
        var cost = upgradeBaseCost;
        for (var i = 0; i < level; i++)
        {
            var next = (int)MathF.Round(upgradeCostUpgradeMultiplier * cost);
            // All further prices are the same. Counting on could take for ever: a saved game that somebody has edited may hold any level.
            if (next == cost)
                break;
            cost = next;
        }

        return cost;
    }
}

public struct EnergyUpgradeDataContainer
{
    public float RegenerationBaseValue;
    public float RegenerationUpgradeValue;
    public int UpgradeBaseCost;
    public float UpgradeCostUpgradeMultiplier;
}
