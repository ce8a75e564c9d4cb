using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets a storey or a fortress look as broken as it is.</summary>
public sealed class WallCracksSystem : ViewPartSystem<WallCracks>, IReactCommand<AfterCommand<DamageCommand<float>>>
{
    [Required] public HealthComponent HealthComponent = null!;

    public void CommandReact(AfterCommand<DamageCommand<float>> command) =>
        part?.Show(HealthComponent.Value / HealthComponent.CalculatedMaxValue);
}
