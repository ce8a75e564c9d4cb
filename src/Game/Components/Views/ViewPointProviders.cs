namespace Components;

public sealed class BlockBottomPointMonoComponentProviderComponent : BaseProviderComponent<BlockBottomPointMonoComponent>;

public sealed class GrenadePlaceProviderComponent : BaseProviderComponent<GrenadePlaceTagMonoComponent>;

public sealed class GrenadeEndPointMonoComponentProviderComponent : BaseProviderComponent<GrenadeEndPointMonoComponent>;

public sealed class AOEDamageCenterPointMonoComponentProviderComponent : BaseProviderComponent<AOEDamageCenterPointMonoComponent>;

public sealed class DiscViewTagMonoComponentProviderComponent : BaseProviderComponent<DiscViewTagMonoComponent>;

public sealed class RightBorderPointProviderComponent : BaseProviderComponent<RightBorderPointMonoComponent>;

public sealed class ResourceDropPointProviderComponent : BaseProviderComponent<ResourceDropPointMonoComponent>;

public sealed class HealthBarPlaceProviderComponent : BaseProviderComponent<HealthBarPlaceMonoComponent>
{
    public HealthBarPlaceMonoComponent HealthBarPlace => Get;

    public override void Init() => SetGet();
}
