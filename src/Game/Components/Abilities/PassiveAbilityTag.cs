using ZeltFramework.Core;

namespace Components;

/// <summary>An ability that nobody has to start.</summary>
public sealed class PassiveAbilityTag : BaseComponent;
