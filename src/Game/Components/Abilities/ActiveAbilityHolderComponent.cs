using Helpers;
using ZeltFramework.Core;

namespace Components;

/// <summary>The abilities that the battle window offers, in the order of its buttons.</summary>
public sealed class ActiveAbilityHolderComponent : BaseComponent
{
    [EntityContainerIDDropDown(nameof(AbilityTagComponent))] public List<int> ActiveAbilitiesIndexes = new(8);
}
