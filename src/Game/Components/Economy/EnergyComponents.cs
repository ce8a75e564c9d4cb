using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>How much of the next point of energy is there, from 0 to 1.</summary>
public sealed class EnergyGenerationProgressComponent : BaseComponent, IWorldSingleComponent
{
    public float Progress;
}

/// <summary>How many seconds' energy the player gets at once on request.</summary>
public sealed class EnergyRewardBonusComponent : BaseComponent, IWorldSingleComponent
{
    [Stored] private float regenerationMultiplier = 45;

    public int GetBonusValue() =>
        (int)MathF.Round(Owner.World.GetSingleComponent<EnergyGenerationComponent>()!.Value * regenerationMultiplier);
}

/// <summary>On the purchase of energy: what the next level costs, for those who show it.</summary>
public sealed class EnergyUpgradeCostProviderComponent : BaseComponent, IWorldSingleComponent
{
    public int GetCurrentUpgradeCost() =>
        Owner.World.GetSingleComponent<EnergyUpgradeComponent>()!.GetUpgradeCost(Owner.World.GetSingleComponent<EnergyLevelComponent>()!.Value);
}
