using ZeltFramework.Core;

namespace Components;

[Documentation("Tag", "Abilities", "An ability")]
[Feature("Additional Ability")]
public sealed class AbilityTagComponent : BaseComponent;

[Documentation("Tag", "Abilities", "The ability is initialised as soon as its owner gets it")]
public sealed class InitOnAddAbilityTagComponent : BaseComponent;

[Documentation("Abilities", "An attack that takes its time, such as an ultimate one, is under way")]
public sealed class AbilityInProgressTagComponent : BaseComponent;

[Documentation("Tag", "Abilities", "An ability that nobody has to start")]
public sealed class PassiveAbilityTag : BaseComponent;
