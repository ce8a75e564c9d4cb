using SceneEngine;
using ZeltFramework.Core;

namespace Components;

[Documentation("HealthBar", "Provider", "Gives systems the place of the entity's health bar")]
public sealed class HealthBarPlaceProviderComponent : BaseProviderComponent<HealthBarPlaceMonoComponent>
{
    public HealthBarPlaceMonoComponent HealthBarPlace => Get;

    public override void Init() => SetGet();
}

[Documentation("HealthBar", "GameLogic", "Where a view has its health bar, and how large that is")]
public sealed class HealthBarPlaceMonoComponent : Script
{
    public float HpBarScale = 1;
}
