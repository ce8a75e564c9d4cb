using Helpers;
using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <remarks>Only active abilities run and can be found. The inactive ones are in <see cref="AvailableAbilities"/>.</remarks>
[Documentation("Abilities", "Database", "An entity's abilities by the names of their templates")]
public sealed class AbilitiesHolderComponent : BaseAbilitiesHolderComponent, IChecked
{
    public EntityContainer[] AbilitiesContainers = [];

    [NonSerialized] public List<AliveEntity> AvailableAbilities = new(2);

    /// <summary>By the hash of the template's name, and by each of the ability's additional identifiers.</summary>
    public IReadOnlyDictionary<int, AliveEntity> IndexToAbility => Found;

    string? IChecked.Mistake => AbilitiesContainers.GroupBy(ability => ability.Name).FirstOrDefault(same => same.Count() > 1) is { Key: var name }
        ? $"two abilities go by the name {name}, so only one would be found; write the other into a file of its own"
        : null;

    /// <summary>Creates one ability from each template. Only those with <see cref="InitOnAddAbilityTagComponent"/> become active.</summary>
    public void LoadDefaultAbilities()
    {
        foreach (var container in AbilitiesContainers)
        {
            var ability = container.GetEntity();
            if (container.IsHaveComponent<InitOnAddAbilityTagComponent>())
                AddAbility(ability, true);
            else
                AddAvailableAbility(ability);
        }
    }

    public void AddAbility(Entity ability, bool needInit)
    {
        SetOwner(ability);
        if (needInit)
            ability.Init();

        Add(ability, ability.GetContainerIndex());
    }

    public void AddAvailableAbility(Entity ability)
    {
        SetOwner(ability);
        AvailableAbilities.Add(ability.GetAliveEntity());
    }

    public void ActivateAvailableAbility(Entity entity)
    {
        if (entity.IsPaused)
            entity.UnPause();

        AvailableAbilities.Remove(entity.GetAliveEntity());
        AddAbility(entity, true);
    }

    /// <summary>Deactivates and pauses an ability until it is activated again.</summary>
    public void RemoveToAvailableAbility(Entity ability)
    {
        AvailableAbilities.Add(ability.GetAliveEntity());
        TakeOut(ability, ability.GetContainerIndex());
        ability.Pause();
    }

    public void RemoveAbility(Entity ability)
    {
        TakeOut(ability, ability.GetContainerIndex());
        ability.Dispose();
    }

    /// <summary>All abilities that are not destroyed, the inactive ones first. The caller has to release the array.</summary>
    public ZeltPooledArray<Entity> GetAllAbilities()
    {
        var all = ZeltPooledArray<Entity>.GetArray(AvailableAbilities.Count + Abilities.Count);
        AddLiving(AvailableAbilities);
        AddLiving(Abilities);
        return all;

        void AddLiving(List<AliveEntity> abilities)
        {
            foreach (var ability in abilities)
            {
                if (ability.IsAlive)
                    all.Add(ability.Entity);
            }
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        End(AvailableAbilities);
    }
}
