using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("FX", "Abilities",
    "Shows the ability's effect at its position with every ExecuteAbilityCommand, even if the ability then does not act")]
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
