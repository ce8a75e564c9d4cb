using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "On an ability: its owner, which may be destroyed already, for example while its shot still flies")]
public sealed class AbilityOwnerComponent : BaseComponent
{
    public AliveEntity AbilityOwner;

    /// <summary>For an ability its owner, or null when the owner is gone; for any other entity the entity itself.</summary>
    public static Entity? OwnerOrSelf(Entity entity)
    {
        if (!entity.ContainsMask<AbilityTagComponent>())
            return entity;

        var owner = entity.GetComponent<AbilityOwnerComponent>().AbilityOwner;
        return owner.IsAlive ? owner.Entity : null;
    }
}
