using System.Numerics;
using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>On the tower: where its lowest block stands.</summary>
public sealed class BlockBottomPointMonoComponent : Script;

/// <summary>Where the hero's grenades start.</summary>
public sealed class GrenadePlaceTagMonoComponent : Script;

/// <summary>On the tower: where its grenades land.</summary>
public sealed class GrenadeEndPointMonoComponent : Script;

/// <summary>The middle of what a saw hurts.</summary>
public sealed class AOEDamageCenterPointMonoComponent : Script;

/// <summary>The part of a saw that turns.</summary>
public sealed class DiscViewTagMonoComponent : Script;

/// <summary>Shows where a gun would shoot, as long as the player aims.</summary>
public sealed class ManualAimMonoComponent : Script;

[Documentation("Fortress", "On a fortress: the end of what the tower must not reach")]
public sealed class RightBorderPointMonoComponent : Script;

[Documentation("Resources", "Where a view lets gold come out")]
public sealed class ResourceDropPointMonoComponent : Script;

public sealed class GroundTagMonoComponent : Script;

public sealed class GroundForBulletsTagMonoComponent : Script;

public sealed class HeroHolderMonoComponent : Script;

[Documentation("HealthBar", "GameLogic", "Where a view has its health bar, and how large that is")]
public sealed class HealthBarPlaceMonoComponent : Script
{
    public float HpBarScale = 1;
}

/// <summary>One of several muzzles.</summary>
public sealed class IndexedSpawnPointMonoComponent : Script
{
    [Stored] private int index = 0;

    public int Index => index;
}

public sealed class TargetExactPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;
}

/// <summary>Where the numbers rise when the entity is hurt.</summary>
public sealed class DamageShowingPointMonoComponent : Script
{
    public Vector3 Position => Host.Position;
}
