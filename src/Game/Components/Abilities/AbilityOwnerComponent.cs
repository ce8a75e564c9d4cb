using ZeltFramework.Core;

namespace Components;

/// <summary>On an ability: the entity on whose behalf it acts.</summary>
public sealed class AbilityOwnerComponent : BaseComponent
{
    public Entity AbilityOwner = null!;

    /// <summary>For an ability its owner, for any other entity the entity itself.</summary>
    public static Entity OwnerOrSelf(Entity entity) =>
        entity.ContainsMask<AbilityTagComponent>() ? entity.GetComponent<AbilityOwnerComponent>().AbilityOwner : entity;
}
