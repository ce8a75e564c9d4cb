using ZeltFramework.Core;

namespace Components;

public sealed class AbilityTagComponent : BaseComponent;

/// <summary>The ability is initialised as soon as its owner gets it.</summary>
public sealed class InitOnAddAbilityTagComponent : BaseComponent;

/// <summary>An attack that takes its time, such as an ultimate one, is under way.</summary>
public sealed class AbilityInProgressTagComponent : BaseComponent;

/// <summary>An ability that nobody has to start.</summary>
public sealed class PassiveAbilityTag : BaseComponent;
