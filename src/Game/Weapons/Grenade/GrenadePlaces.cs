using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("Projectiles", "Weapon", "Gives systems the hand from which grenades fly")]
public sealed class GrenadePlaceProviderComponent : BaseProviderComponent<GrenadePlaceTagMonoComponent>;

[Documentation("Abilities", "Weapon", "Gives systems the point at which grenades land")]
public sealed class GrenadeEndPointMonoComponentProviderComponent : BaseProviderComponent<GrenadeEndPointMonoComponent>;

/// <summary>Where the hero's grenades start.</summary>
public sealed class GrenadePlaceTagMonoComponent : Script;

/// <summary>On the tower: where its grenades land.</summary>
public sealed class GrenadeEndPointMonoComponent : Script;

public sealed class GroundTagMonoComponent : Script;
