using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("HealthBar", "Visual", "Decides when its entity has a health bar")]
public sealed class ShowBaseHealthBarSystem : BaseViewSystem, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    [Required] public HealthComponent HealthComponent = null!;
    [Required] public HealthBarPlaceProviderComponent HealthBarPlaceProviderComponent = null!;
    [Required] public HealthBarVisualSettingsComponent HealthBarVisualSettingsComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(AfterCommand<DamageCommand<float>> command)
    {
        if (HealthComponent.Value >= HealthComponent.CalculatedMaxValue)
            Owner.RemoveComponent<ShowHpBarTagComponent>();
        else
            ShowBar();
    }

    protected override void InitAfterViewLocal()
    {
        if (!HealthBarVisualSettingsComponent.ShowHealthBarOnlyWhenDamaged)
            ShowBar();
    }

    protected override void ResetLocal()
    {
    }

    private void ShowBar()
    {
        var tag = Owner.GetOrAddComponent<ShowHpBarTagComponent>();
        tag.IsUpdated = true;
        tag.ShowHpValue = HealthBarVisualSettingsComponent.ShowHealthValue;
        tag.VerticalBar = HealthBarVisualSettingsComponent.VerticalBar;
    }
}
