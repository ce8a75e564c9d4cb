using Helpers;
using ZeltFramework.Core;

namespace Components;

[Documentation("Abilities", "The abilities that the battle window offers, in the order of its buttons")]
public sealed class ActiveAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public List<int> ActiveAbilitiesIndexes = new(8);
}
