using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "Database", "On an enemy: the ability that works on the tower as long as the tower holds him up")]
public sealed class ColliderAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public int PassiveAbilityId;
}
