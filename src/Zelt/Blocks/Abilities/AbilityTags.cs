using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Abilities", "An ability")]
[Feature("Additional Ability")]
public sealed class AbilityTagComponent : BaseComponent;

[Documentation("Tag", "Abilities", "The ability is initialised as soon as its owner gets it")]
public sealed class InitOnAddAbilityTagComponent : BaseComponent;

[Documentation("Abilities", "On an ability: an attack that lasts for some time, such as an ultimate one, has not ended yet")]
public sealed class AbilityInProgressTagComponent : BaseComponent;

[Documentation("Tag", "Abilities", "A passive ability: nobody has to start it")]
public sealed class PassiveAbilityTag : BaseComponent;
