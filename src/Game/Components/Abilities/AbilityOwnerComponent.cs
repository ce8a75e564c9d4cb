using ZeltFramework.Core;

namespace Components;

/// <summary>On an ability: the entity on whose behalf it acts.</summary>
public sealed class AbilityOwnerComponent : BaseComponent
{
    public Entity AbilityOwner = null!;
}
