using ZeltFramework.Core;

namespace Components;

[Documentation("Tower", "Gives systems the lowest point of a block")]
public sealed class BlockBottomPointMonoComponentProviderComponent : BaseProviderComponent<BlockBottomPointMonoComponent>;

[Documentation("Projectiles", "Weapon", "Gives systems the hand from which grenades fly")]
public sealed class GrenadePlaceProviderComponent : BaseProviderComponent<GrenadePlaceTagMonoComponent>;

[Documentation("Abilities", "Weapon", "Gives systems the point at which grenades land")]
public sealed class GrenadeEndPointMonoComponentProviderComponent : BaseProviderComponent<GrenadeEndPointMonoComponent>;

[Documentation("Provider", "Abilities", "Gives systems the middle of what a saw hurts")]
public sealed class AOEDamageCenterPointMonoComponentProviderComponent : BaseProviderComponent<AOEDamageCenterPointMonoComponent>;

[Documentation("Projectiles", "Weapon", "Gives systems the disc of a saw")]
public sealed class DiscViewTagMonoComponentProviderComponent : BaseProviderComponent<DiscViewTagMonoComponent>;

[Documentation("Provider", "Gives systems the end of what the tower must not reach of a fortress")]
public sealed class RightBorderPointProviderComponent : BaseProviderComponent<RightBorderPointMonoComponent>;

[Documentation("Provider", "Resources", "Gives systems the point at which the entity's gold comes out")]
public sealed class ResourceDropPointProviderComponent : BaseProviderComponent<ResourceDropPointMonoComponent>;

[Documentation("HealthBar", "Provider", "Gives systems the place of the entity's health bar")]
public sealed class HealthBarPlaceProviderComponent : BaseProviderComponent<HealthBarPlaceMonoComponent>
{
    public HealthBarPlaceMonoComponent HealthBarPlace => Get;

    public override void Init() => SetGet();
}
