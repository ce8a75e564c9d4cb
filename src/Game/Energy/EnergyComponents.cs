using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Serialize;

namespace Components;

[Documentation("Player", "Counters", "How much of the next point of energy is there, from 0 to 1")]
public sealed class EnergyGenerationProgressComponent : BaseComponent, IWorldSingleComponent
{
    public float Progress;
}

[Documentation("Resources", "Rewards", "The energy that the player gets at once for the EnergyRewardRequestCommand")]
public sealed class EnergyRewardBonusComponent : BaseComponent, IWorldSingleComponent
{
    /// <summary>The player gets as much as usually comes in this many seconds.</summary>
    [Stored] private float regenerationMultiplier = 45;

    public int GetBonusValue() =>
        (int)MathF.Round(EntityManager.GetSingleComponent<EnergyGenerationComponent>()!.Value * regenerationMultiplier);
}

[Documentation("Provider", "Purchases", "On the purchase of energy: gives widgets the price of the next level")]
public sealed class EnergyUpgradeCostProviderComponent : BaseComponent, IWorldSingleComponent
{
    public int GetCurrentUpgradeCost() =>
        EntityManager.GetSingleComponent<EnergyUpgradeComponent>()!
            .GetUpgradeCost(EntityManager.GetSingleComponent<EnergyLevelComponent>()!.Value);
}

[Documentation("Character", "Player", "How many times the player has upgraded the energy per second in this location")]
[JSONZeltSerialize]
public sealed class EnergyLevelComponent : BaseComponent, IWorldSingleComponent, ISavebleComponent
{
    [Field(0)] public int Value;
}

[Documentation("Player", "The player's energy in battle, with which abilities are paid")]
public sealed class PlayerEnergyComponent : SimpleIntCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.Energy;
}

[Documentation("Player", "Counters", "The energy that the player gets per second")]
public sealed class EnergyGenerationComponent : SimpleFloatCounterBaseComponent, IWorldSingleComponent
{
    public override int Id => CounterIdentifierContainerMap.EnergyRegeneration;
}
