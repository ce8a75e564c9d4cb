using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "The abilities that the player is offered, in the order of their buttons")]
public sealed class ActiveAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public List<int> ActiveAbilitiesIndexes = new(8);
}
