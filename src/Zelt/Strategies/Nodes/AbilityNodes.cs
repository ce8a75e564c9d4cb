using Commands;
using Components;
using Helpers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Strategies;

/// <summary>Finds an entity's abilities, checks whether they are ready, and uses them.</summary>
[Nodes]
public static class AbilityNodes
{
    [Documentation("Strategy", "Abilities",
        "Makes the entity use its ability of this type, such as a gun's first skill, or end it when Enable is false")]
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

    [Documentation("Strategy", "Zelt", "Abilities", "Makes the entity use its ability with this identifier")]
    public static void ExecuteAbilityByIDNode(
        Entity entity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityId, Entity? Target = null,
        bool IgnorePredicates = false) =>
        Execute(entity, AbilityId, Target, enable: true, IgnorePredicates);

    [Documentation("Strategy", "Zelt", "Abilities",
        "Makes an entity use one of its abilities on the target or, when Enable is false (the default), end it")]
    public static void ExecuteAbilityOnEntity(
        Entity EntityWithAbility, Entity? Target, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex,
        bool Enable = false, bool IgnorePredicates = false) =>
        Execute(EntityWithAbility, AbilityIndex, Target, Enable, IgnorePredicates);

    [Documentation("Strategy", "Zelt", "Abilities",
        "The same as ExecuteAbilityOnEntity, but finds the ability by an additional identifier")]
    public static void ExecuteAbilityOnByAdditionalID(
        Entity EntityWithAbility, Entity? Target, AdditionalAbilityIdentifier AbilityIndex, bool Enable = false,
        bool IgnorePredicates = false) =>
        Execute(EntityWithAbility, AbilityIndex, Target, Enable, IgnorePredicates);

    [Documentation("Strategy", "Zelt", "Abilities", "Tells an ability to act; the port Owner takes the ability itself")]
    public static void ExecuteAbilityByCommandNode(Entity Owner, Entity? Target, bool Enabled = true, bool IgnorePredicates = true) =>
        Owner.Command(new ExecuteAbilityCommand { Target = Target, Owner = Owner, Enabled = Enabled, IgnorePredicates = IgnorePredicates });

    [Documentation("Strategy", "Zelt", "Abilities", "Whether an ability could act now. True, too, when the entity has no such ability")]
    public static bool CheckAbilityIsReady(
        [OrSelf] Entity? AbilityOwner, Entity entity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex,
        GenericNode<Entity?>? Target = null) =>
        IsReady(AbilityOwner ?? entity, AbilityIndex, Target, entity);

    [Documentation("Strategy", "Zelt", "Abilities", "The same as CheckAbilityIsReady, but finds the ability by an additional identifier")]
    public static bool CheckAbilityIsReadyByAdditionaID(
        [OrSelf] Entity? AbilityOwner, Entity entity, AdditionalAbilityIdentifier AbilityIndex, GenericNode<Entity?>? Target = null) =>
        IsReady(AbilityOwner ?? entity, AbilityIndex, Target, entity);

    [Documentation("Strategy", "Zelt", "Abilities", "The entity's ability with this identifier, or null")]
    public static Entity? GetAbilityNode(
        [OrSelf] Entity AdditionalEntity, [EntityContainerIDDropDown(nameof(AbilityTagComponent))] int AbilityIndex) =>
        Find(AdditionalEntity, AbilityIndex);

    [Documentation("Strategy", "Zelt", "Abilities", "The entity's ability with this additional identifier, or null")]
    public static Entity? GetAbilityByAdditionalIDNode([OrSelf] Entity AdditionalEntity, AdditionalAbilityIdentifier AbilityIndex) =>
        Find(AdditionalEntity, AbilityIndex);

    public static Entity? GetAbilityByTypeFromAbilitiesByTypeHolderComponent([OrSelf] Entity AdditionalEntity, int TypeId) =>
        AdditionalEntity.GetComponent<AbilitiesByTypeHolderComponent>().TypeIndexToAbility.GetValueOrDefault(TypeId);

    [Documentation("Strategy", "Zelt", "Abilities", "The owner of the ability that runs this graph")]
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

    /// <summary>An ability that the owner does not have counts as ready.</summary>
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
