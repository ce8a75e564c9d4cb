using Components;
using MessagePack;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Predicates;

/// <remarks>The hero counts as a block.</remarks>
[Documentation("Predicates", "Tower", "The tower has at least so many blocks")]
[MessagePackObject]
public sealed class TowerHasBlocksValuePredicate : IPredicate
{
    [Key(0)] public int value;

    public bool IsReady(Entity? target, Entity? owner) =>
        TowerBlocksHolderComponent.Current is { } holder && holder.Blocks.Count >= value;
}

public sealed class TowerHasBlocksValuePredicateBlueprint : PredicateBluePrintContainer<TowerHasBlocksValuePredicate>;

[Documentation("Weapon", "Tower", "The tower has a weapon of this kind")]
[MessagePackObject]
public sealed class TowerHasNeededWeaponPredicate : IPredicate
{
    [Key(0), MessagePackFormatter(typeof(IdentifierFormatter<WeaponIdentifier>))] public WeaponIdentifier weaponIdentifier = null!;

    public bool IsReady(Entity? target, Entity? owner)
    {
        var weapons = EntityManager.GetFilter(Filter.Get<WeaponTagComponent, TowerPartTagComponent>(), Filter.Get<IsDeadTagComponent>());
        // Finds weapons that were bought in this very frame, too.
        weapons.ForceUpdateFilter();
        foreach (var weapon in weapons)
        {
            if (weapon.IsAlive() && weapon.GetComponent<WeaponTagComponent>().WeaponId == weaponIdentifier.Id)
                return true;
        }

        return false;
    }
}

public sealed class TowerHasNeededWeaponPredicateBlueprint : PredicateBluePrintContainer<TowerHasNeededWeaponPredicate>;
