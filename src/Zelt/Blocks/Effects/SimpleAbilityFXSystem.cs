using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("FX", "Abilities", "An ability that is seen where it acts")]
public sealed class SimpleAbilityFXSystem : BaseSystem, IReactCommand<ExecuteAbilityCommand>
{
    [Required] public EngineTransformComponent EngineTransformComponent = null!;
    [Required] public FXComponent FXComponent = null!;

    public override void InitSystem()
    {
    }

    public void CommandReact(ExecuteAbilityCommand command) => Owner.World.Command(new SpawnFXToCoordCommand
    {
        FXId = FXComponent.FxId,
        Coord = EngineTransformComponent.Transform.Position,
    });
}
