using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Tells the face on a fortress how the fight goes.</summary>
public sealed class FortressFaceSystem : ViewPartSystem<FortressFace>,
    IReactCommand<HoldsTowerCommand>, IReactCommand<AfterCommand<DamageCommand<float>>>, IReactGlobalCommand<BattleDecidedCommand>
{
    [Required] public HealthComponent HealthComponent = null!;

    public void CommandReact(HoldsTowerCommand command) => part?.Welcome();

    public void CommandReact(AfterCommand<DamageCommand<float>> command) =>
        part?.Suffer(HealthComponent.Value / HealthComponent.CalculatedMaxValue);

    public void CommandGlobalReact(BattleDecidedCommand command) => part?.Calm();
}
