using Components;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Predicates;

/// <remarks>True also for a target without a price.</remarks>
[Documentation("Player", "Purchases", "The player can pay the target's own price")]
[MessagePackObject]
public sealed class PlayerHasEnoughEnergyPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) =>
        !target!.TryGetComponent(out EnergyCostComponent? cost)
        || EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.Value >= cost.Value;
}

public sealed class PlayerHasEnoughEnergyPredicateBlueprint : PredicateBluePrintContainer<PlayerHasEnoughEnergyPredicate>;

[Documentation("Predicates", "Player", "The player has at least so much energy")]
[MessagePackObject]
public sealed class PlayerHasEnoughEnergyValuePredicate : IPredicate
{
    [Key(0)] public int value;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.Value >= value;
}

public sealed class PlayerHasEnoughEnergyValuePredicateBlueprint : PredicateBluePrintContainer<PlayerHasEnoughEnergyValuePredicate>;
