using Components;
using Helpers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Who lives, and what components he has.</summary>
[Nodes]
public static class EntityNodes
{
    public static Entity GetStrategyOwner(Entity entity) => entity;

    /// <summary>The entity with the component that its world has once.</summary>
    public static Entity GetEntityBySingleComponent(Entity entity, [ComponentIDDropDown] int ComponentID) =>
        entity.World.GetEntityBySingleComponent(ComponentID);

    public static Entity? ActorToEntity(Actor From) => From.Entity;

    public static bool IsEntityAlive([OrSelf] Entity? OptionalEntity) => OptionalEntity.IsAlive();

    public static bool IsEntityAliveAndNotDead([OrSelf] Entity? AdditionalNode) => AdditionalNode.IsAliveAndNotDead();

    public static bool AliveEntityCheckAlive(AliveEntity AliveEntity) => AliveEntity.IsAlive;

    public static bool AliveEntityCheckAliveAndNotDead(AliveEntity AliveEntity) => AliveEntity.IsAliveAndNotDead();

    [ZeltResolver]
    public static bool IsHaveComponentNode([OrSelf] Entity OptionalTarget, [ComponentIDDropDown] int ComponentMask) =>
        OptionalTarget.ContainsMask(ComponentMask);

    [ZeltResolver]
    public static bool IsHaveWorldSingleComponentNode(Entity entity, [ComponentIDDropDown] int ComponentMask) =>
        entity.World.IsHaveSingleComponent(ComponentMask);

    public static void GetOrAddComponentNode([OrSelf] Entity AdditionalEntity, [ComponentIDDropDown] int ComponentIndex)
    {
        if (!AdditionalEntity.ContainsMask(ComponentIndex))
            AdditionalEntity.AddComponent(TypesMap.GetComponentFromFactory(ComponentIndex)!);
    }

    public static void RemoveComponentNode([OrSelf] Entity OptionalTarget, [ComponentIDDropDown] int ComponentMask) =>
        OptionalTarget.RemoveComponent(ComponentMask);

    public static bool PredicateNode(Entity? Target, Entity? Owner, PredicateBluePrint PredicateBluePrint) =>
        PredicateBluePrint.GetPredicate.IsReady(Target, Owner);
}

/// <summary>Hands an entity on, and answers whether it is alive when it stands in a chain.</summary>
public sealed class CheckGenericEntityAlive : GenericNode<Entity?>, IDecisionNode
{
    public required GenericNode<Entity?> InEntity;
    public required IDecisionNode Positive;
    public required IDecisionNode Negative;

    public override Entity? Value(Entity entity) => InEntity.Value(entity);

    public void Execute(Entity entity) => (Value(entity).IsAlive() ? Positive : Negative).Execute(entity);
}
