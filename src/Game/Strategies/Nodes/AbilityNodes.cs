using Commands;
using Components;
using Helpers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Finds an entity's abilities, asks whether they are ready, and has them used.</summary>
[Nodes]
public static class AbilityNodes
{
    /// <summary>The entity's own ability of a type, such as a gun's first skill.</summary>
    public static void ExecuteAbilityByType(
        Entity entity, int TypeId, Entity? Target = null, bool Enable = true, bool IgnorePredicates = false) =>
        entity.Command(new ExecuteAbilityByTypeCommand
        {
            TypeIndex = TypeId,
            Target = Target,
            Owner = entity,
            Enable = Enable,
            IgnorePredicates = IgnorePredicates,
        });

    public static void ExecuteAbilityByIDNode(
        Entity entity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityId, Entity? Target = null,
        bool IgnorePredicates = false) =>
        Execute(entity, AbilityId, Target, enable: true, IgnorePredicates);

    public static void ExecuteAbilityOnEntity(
        Entity EntityWithAbility, Entity? Target, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex,
        bool Enable = false, bool IgnorePredicates = false) =>
        Execute(EntityWithAbility, AbilityIndex, Target, Enable, IgnorePredicates);

    public static void ExecuteAbilityOnByAdditionalID(
        Entity EntityWithAbility, Entity? Target, AdditionalAbilityIdentifier AbilityIndex, bool Enable = false,
        bool IgnorePredicates = false) =>
        Execute(EntityWithAbility, AbilityIndex, Target, Enable, IgnorePredicates);

    /// <summary>To the ability itself.</summary>
    public static void ExecuteAbilityByCommandNode(Entity Owner, Entity? Target, bool Enabled = true, bool IgnorePredicates = true) =>
        Owner.Command(new ExecuteAbilityCommand { Target = Target, Owner = Owner, Enabled = Enabled, IgnorePredicates = IgnorePredicates });

    public static bool CheckAbilityIsReady(
        [OrSelf] Entity? AbilityOwner, Entity entity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex,
        GenericNode<Entity?>? Target = null) =>
        IsReady(AbilityOwner ?? entity, AbilityIndex, Target, entity);

    public static bool CheckAbilityIsReadyByAdditionaID(
        [OrSelf] Entity? AbilityOwner, Entity entity, AdditionalAbilityIdentifier AbilityIndex, GenericNode<Entity?>? Target = null) =>
        IsReady(AbilityOwner ?? entity, AbilityIndex, Target, entity);

    public static Entity? GetAbilityNode(
        [OrSelf] Entity AdditionalEntity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex) =>
        Find(AdditionalEntity, AbilityIndex);

    public static Entity? GetAbilityByAdditionalIDNode([OrSelf] Entity AdditionalEntity, AdditionalAbilityIdentifier AbilityIndex) =>
        Find(AdditionalEntity, AbilityIndex);

    public static Entity? GetAbilityByTypeFromAbilitiesByTypeHolderComponent([OrSelf] Entity AdditionalEntity, int TypeId) =>
        AdditionalEntity.GetComponent<AbilitiesByTypeHolderComponent>().TypeIndexToAbility.GetValueOrDefault(TypeId);

    /// <summary>For graphs that an ability runs.</summary>
    public static Entity? GetAbilityOwnerNode(Entity entity) => entity.GetComponent<AbilityOwnerComponent>().AbilityOwner;

    private static void Execute(Entity owner, int ability, Entity? target, bool enable, bool ignorePredicates) =>
        owner.Command(new ExecuteAbilityByIDCommand
        {
            AbilityIndex = ability,
            Target = target,
            Owner = owner,
            Enable = enable,
            IgnorePredicates = ignorePredicates,
        });

    private static Entity? Find(Entity owner, int ability) =>
        owner.TryGetComponent(out AbilitiesHolderComponent? holder) ? holder.IndexToAbility.GetValueOrDefault(ability) : default(AliveEntity);

    /// <summary>An ability that the owner doesn't have is ready, too.</summary>
    private static bool IsReady(Entity owner, int abilityIndex, GenericNode<Entity?>? target, Entity entity)
    {
        if (Find(owner, abilityIndex) is not { } ability || !ability.TryGetComponent(out AbilityPredicateComponent? predicates))
            return true;

        var aimedAt = target?.Value(entity);
        return (target is null || predicates.TargetPredicates.IsReady(aimedAt, ability))
            && predicates.AbilityPredicates.IsReady(ability)
            && predicates.AbilityOwnerPredicates.IsReady(owner, aimedAt);
    }
}
