/*
 * Holds the id of the ability that CollisionAbilitySystem enables on the tower and disables on a
 * given target.
 */
using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "Database", "On an enemy: the ability that is active on the tower while the tower stops him")]
public sealed class ColliderAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public int PassiveAbilityId;
}
