using MessagePack;
using ZeltFramework.Core;

namespace Components;

/// <summary>The player can pay the target's own price. A target without one is free.</summary>
[MessagePackObject]
public sealed class PlayerHasEnoughEnergyPredicate : IPredicate
{
    public bool IsReady(Entity? target, Entity? owner) =>
        !target!.TryGetComponent(out EnergyCostComponent? cost)
        || EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.Value >= cost.Value;
}

[MessagePackObject]
public sealed class PlayerHasEnoughEnergyValuePredicate : IPredicate
{
    [Key(0)] public int value;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.Value >= value;
}

[MessagePackObject]
public sealed class PlayerHasEnoughGoldValuePredicate : IPredicate
{
    [Key(0)] public int value;

    public bool IsReady(Entity? target, Entity? owner) => EntityManager.GetSingleComponent<PlayerGoldComponent>()!.Value >= value;
}
