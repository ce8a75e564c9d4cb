using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Provider", "Abilities", "Gives systems the middle of the area in which a saw does damage")]
public sealed class AOEDamageCenterPointMonoComponentProviderComponent : BaseProviderComponent<AOEDamageCenterPointMonoComponent>;

[Documentation("Projectiles", "Weapon", "Gives systems the disc of a saw; no system reads it")]
public sealed class DiscViewTagMonoComponentProviderComponent : BaseProviderComponent<DiscViewTagMonoComponent>;

/// <summary>The middle of the area in which a saw does damage.</summary>
public sealed class AOEDamageCenterPointMonoComponent : Script;

/// <summary>The disc of a saw, which turns.</summary>
public sealed class DiscViewTagMonoComponent : Script;
