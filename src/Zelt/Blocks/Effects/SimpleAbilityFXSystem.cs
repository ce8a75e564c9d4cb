using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("FX", "Abilities", "Shows the ability's effect at the ability's position each time it is executed")]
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
