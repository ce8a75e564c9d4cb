using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

[Documentation("Abilities", "An entity's abilities by their type, such as its first skill")]
public sealed class AbilitiesByTypeHolderComponent : BaseAbilitiesHolderComponent
{
    public TypeToAbilityContainer[] TypeToAbilityContainers = [];

    /// <summary>By the identifier of the ability's type, and by each of the ability's additional identifiers.</summary>
    public IReadOnlyDictionary<int, AliveEntity> TypeIndexToAbility => Found;

    public void AddAbility(Entity ability, int typeID, bool needInit)
    {
        SetOwner(ability);
        if (needInit || ability.ContainsMask<InitOnAddAbilityTagComponent>())
            ability.Init();

        Add(ability, typeID);
    }

    /// <summary>Removes and disposes the ability of this type, if there is one.</summary>
    public void RemoveAbilityByType(int typeId)
    {
        if (!TypeIndexToAbility.TryGetValue(typeId, out var ability))
            return;

        TakeOut(ability.Entity!, typeId);
        if (ability.IsAlive)
            ability.Entity.Dispose();
    }
}

public struct TypeToAbilityContainer
{
    public AbilityTypeIdentifier Type;
    public EntityContainer AbilitiesContainer;
}
