using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Rolls the tower along the road while a battle runs. A speed below 0 stops it.</summary>
public abstract class TowerMoveSystem : BaseSystem, IHaveActor, IFixedUpdatable, IInitAfterView,
    IReactCommand<DiffCounterCommand<float>>, IReactCommand<SetMoveCommand>, IReactCommand<UpdateMoveSpeedCommand>
{
    [Required] public MoveSpeedComponent MoveSpeedComponent = null!;
    [Required] public MoveDirectionComponent MoveDirectionComponent = null!;
    [Single] public GameStateComponent GameStateComponent = null!;

    protected bool isMoving;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
    }

    public void InitAfterView() => InitSystem();

    public abstract void Reset();

    public void FixedUpdateLocal() =>
        Move(isMoving && IsInBattle ? MoveDirectionComponent.Direction * MathF.Max(0, MoveSpeedComponent.Value) : Vector2.Zero);

    public void CommandReact(DiffCounterCommand<float> command)
    {
        if (command.Id == CounterIdentifierContainerMap.MoveSpeed)
            SetMoving(command.Value >= 0);
    }

    public void CommandReact(SetMoveCommand command) => SetMoving(command.Move);

    public void CommandReact(UpdateMoveSpeedCommand command) => SetMoving(true);

    public override void Dispose()
    {
        base.Dispose();
        Reset();
    }

    /// <summary>Called before each physics step, also while the tower stands still.</summary>
    /// <param name="velocity">Units per second.</param>
    protected abstract void Move(Vector2 velocity);

    private bool IsInBattle =>
        GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState)
        && EntityManager.GetSingleComponent<BattleInProgressGlobalTagComponent>() is not null
        && Owner.IsAliveAndNotDead();

    private void SetMoving(bool move)
    {
        if (!move)
            isMoving = false;
        else if (!ViewReadyTagComponent.IsAwaited(Owner))
            isMoving = true;
    }
}
