using Helpers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Checks whether entities are alive, and reads and changes their components.</summary>
[Nodes]
public static class EntityNodes
{
    [Documentation("Strategy", "Zelt", "AI", "The entity that runs the graph")]
    public static Entity GetStrategyOwner(Entity entity) => entity;

    [Documentation("Strategy", "Zelt", "The entity with a component that exists once in the world; throws when there is none")]
    public static Entity GetEntityBySingleComponent(Entity entity, [ComponentIDDropDown] int ComponentID) =>
        entity.World.GetEntityBySingleComponent(ComponentID);

    [Documentation("Strategy", "Zelt", "Actor", "The entity of an actor")]
    public static Entity? ActorToEntity(Actor From) => From.Entity;

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Whether an entity is still there")]
    public static bool IsEntityAlive([OrSelf] Entity? OptionalEntity) => OptionalEntity.IsAlive();

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Whether an entity is still there and has not died")]
    public static bool IsEntityAliveAndNotDead([OrSelf] Entity? AdditionalNode) => AdditionalNode.IsAliveAndNotDead();

    [Documentation("Strategy", "Zelt", "Whether a remembered entity is still there")]
    public static bool AliveEntityCheckAlive(AliveEntity AliveEntity) => AliveEntity.IsAlive;

    [Documentation("Strategy", "Zelt", "Whether a remembered entity is still there and has not died")]
    public static bool AliveEntityCheckAliveAndNotDead(AliveEntity AliveEntity) => AliveEntity.IsAliveAndNotDead();

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Whether an entity has a component")]
    [ZeltResolver]
    public static bool IsHaveComponentNode([OrSelf] Entity OptionalTarget, [ComponentIDDropDown] int ComponentMask) =>
        OptionalTarget.ContainsMask(ComponentMask);

    [Documentation("Strategy", "Zelt", "Global", "Whether the entity's world has this single component")]
    [ZeltResolver]
    public static bool IsHaveWorldSingleComponentNode(Entity entity, [ComponentIDDropDown] int ComponentMask) =>
        entity.World.IsHaveSingleComponent(ComponentMask);

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Adds a component to an entity, unless it has one of this type")]
    public static void GetOrAddComponentNode([OrSelf] Entity AdditionalEntity, [ComponentIDDropDown] int ComponentIndex)
    {
        if (!AdditionalEntity.ContainsMask(ComponentIndex))
            AdditionalEntity.AddComponent(ComponentIndex);
    }

    [Documentation("Strategy", "Zelt", "UniversalNodes", "Removes a component from an entity")]
    public static void RemoveComponentNode([OrSelf] Entity OptionalTarget, [ComponentIDDropDown] int ComponentMask) =>
        OptionalTarget.RemoveComponent(ComponentMask);

    [Documentation("Strategy", "Predicates", "Zelt", "Whether a predicate is true for an entity")]
    public static bool PredicateNode(Entity? Target, Entity? Owner, PredicateBluePrint PredicateBluePrint) =>
        PredicateBluePrint.GetPredicate.IsReady(Target, Owner);
}

/// <summary>Returns its input entity as a value. As a step of a chain, it goes on according to whether that entity is alive.</summary>
public sealed class CheckGenericEntityAlive : GenericNode<Entity?>, IDecisionNode
{
    public required GenericNode<Entity?> InEntity;
    public required IDecisionNode Positive;
    public required IDecisionNode Negative;

    public override Entity? Value(Entity entity) => InEntity.Value(entity);

    public void Execute(Entity entity) => (Value(entity).IsAlive() ? Positive : Negative).Execute(entity);
}
