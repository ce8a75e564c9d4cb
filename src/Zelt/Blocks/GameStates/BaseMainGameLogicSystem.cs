using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>
/// Requests are queued. In each frame at most one state is ended, and after that at most one forced change is made. That change may
/// already leave the state that has just begun.
/// </remarks>
[Documentation("Zelt", "Holds the state of the game and changes it")]
public abstract class BaseMainGameLogicSystem : BaseSystem, IGlobalStart, IPriorityUpdatable,
    IReactGlobalCommand<EndGameStateCommand>, IReactGlobalCommand<ForceGameStateTransitionGlobalCommand>
{
    [Required] public GameStateComponent GameStateComponent = null!;

    private readonly Queue<EndGameStateCommand> endGameStateCommands = new(2);
    private readonly Queue<ForceGameStateTransitionGlobalCommand> forceStateCommands = new(2);

    public int Priority => -1;

    public abstract void GlobalStart();

    /// <summary>Ignores the end of a state that the game has left already.</summary>
    public void CommandGlobalReact(EndGameStateCommand command)
    {
        if (command.GameState == GameStateComponent.CurrentState)
            endGameStateCommands.Enqueue(command);
    }

    public void CommandGlobalReact(ForceGameStateTransitionGlobalCommand command) => forceStateCommands.Enqueue(command);

    public void PriorityUpdateLocal()
    {
        // A state may be ended twice in one frame, by its own work and by the player.
        if (endGameStateCommands.TryDequeue(out var end) && end.GameState == GameStateComponent.CurrentState)
            ProcessEndState(end);

        if (forceStateCommands.TryDequeue(out var force))
            ProcessForceState(force);
    }

    protected abstract void ProcessEndState(EndGameStateCommand command);

    protected virtual void ProcessForceState(ForceGameStateTransitionGlobalCommand command)
    {
        Owner.World.Command(new StopGameStateGlobalCommand(GameStateComponent.CurrentState));
        ChangeGameState(command.GameState);
    }

    protected void ChangeGameState(int to) => ChangeGameState(GameStateComponent.CurrentState, to);

    protected virtual void ChangeGameState(int from, int to)
    {
        GameStateComponent.SetState(to);
        Owner.World.Command(new TransitionGameStateCommand { From = from, To = to });
    }
}
