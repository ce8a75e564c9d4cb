using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Tower", "Measures how far the tower has rolled in the battle; being pushed back reduces the distance")]
public sealed class TowerDistanceSystem : BaseSystem, IUpdatable, IReactGlobalCommand<TowerLoadFinishedCommand>
{
    [Single] public PlayerDistanceComponent PlayerDistanceComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;
    [Required] public EngineTransformComponent TransformComponent = null!;

    private float lastPositionX;

    public override void InitSystem() => lastPositionX = TransformComponent.Transform.Position.X;

    public void CommandGlobalReact(TowerLoadFinishedCommand command) => InitSystem();

    public void UpdateLocal()
    {
        var positionX = TransformComponent.Transform.Position.X;
        if (GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState))
            PlayerDistanceComponent.ChangeValue(positionX - lastPositionX);

        lastPositionX = positionX;
    }
}
