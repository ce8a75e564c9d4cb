using Helpers;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>The abilities of an entity, which end with it. Only the active ones have started and are found by their index.</summary>
public sealed class AbilitiesHolderComponent : BaseComponent, IDisposable
{
    public EntityContainer[] AbilitiesContainers = [];

    [NonSerialized] public List<AliveEntity> Abilities = new(2);
    [NonSerialized] public List<AliveEntity> AvailableAbilities = new(2);

    /// <summary>By the hash of the template's name, and by each additional index.</summary>
    [NonSerialized] public Dictionary<int, AliveEntity> IndexToAbility = [];

    /// <summary>Makes one ability of each template. Only those with the tag for it become active.</summary>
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

    /// <summary>Of two abilities with one name the first is found; an additional index means the ability that came last.</summary>
    public void AddAbility(Entity ability, bool needInit)
    {
        SetOwner(ability);
        if (needInit)
            ability.Init();

        var added = ability.GetAliveEntity();
        Abilities.Add(added);
        if (!IndexToAbility.TryAdd(ability.GetContainerIndex(), added))
            ZeltDebug.LogError($"{Owner} has an ability {ability.ContainerID} already");
        foreach (var index in AdditionalIndecesOf(ability))
            IndexToAbility[index] = added;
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

    /// <summary>Pauses an active ability until it is activated again.</summary>
    public void RemoveToAvailableAbility(Entity ability)
    {
        AvailableAbilities.Add(ability.GetAliveEntity());
        TakeOut(ability);
        ability.Pause();
    }

    public void RemoveAbility(Entity ability)
    {
        TakeOut(ability);
        ability.Dispose();
    }

    /// <summary>Those that live, the available ones first. The caller releases the array.</summary>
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

    public void Dispose()
    {
        var all = GetAllAbilities();
        for (var i = 0; i < all.Count; i++)
            all.Items[i].Dispose();
        all.Release();

        Abilities.Clear();
        AvailableAbilities.Clear();
        IndexToAbility.Clear();
    }

    private void SetOwner(Entity ability) => ability.GetOrAddComponent<AbilityOwnerComponent>().AbilityOwner = Owner.GetAliveEntity();

    private void TakeOut(Entity ability)
    {
        Abilities.Remove(ability.GetAliveEntity());
        IndexToAbility.Remove(ability.GetContainerIndex());
        foreach (var index in AdditionalIndecesOf(ability))
            IndexToAbility.Remove(index);
    }

    private static List<int> AdditionalIndecesOf(Entity ability) =>
        ability.TryGetComponent(out AdditionalAbilityIndexComponent? additional) ? additional.AdditionalIndeces : [];
}
