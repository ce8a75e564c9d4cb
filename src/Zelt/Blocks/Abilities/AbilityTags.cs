using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Abilities", "An ability")]
[Feature("Additional Ability")]
public sealed class AbilityTagComponent : BaseComponent;

[Documentation("Tag", "Abilities",
    "The ability is active as soon as its owner gets it. In an AbilitiesHolderComponent, one without this tag stays inactive.")]
public sealed class InitOnAddAbilityTagComponent : BaseComponent;

[Documentation("Abilities", "On an ability: an attack that lasts for some time, such as an ultimate one, has not ended yet")]
public sealed class AbilityInProgressTagComponent : BaseComponent;

[Documentation("Tag", "Abilities", "Marks an ability that acts all the time while it is switched on; no code reads it")]
public sealed class PassiveAbilityTag : BaseComponent;
