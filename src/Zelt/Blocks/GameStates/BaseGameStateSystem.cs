using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Zelt", "Does the work of one state of the game when it is entered, and tells when the work is done")]
public abstract class BaseGameStateSystem : BaseSystem,
    IReactGlobalCommand<TransitionGameStateCommand>, IReactGlobalCommand<StopGameStateGlobalCommand>
{
    /// <summary>If not empty, the work only starts when the game comes from one of these states.</summary>
    protected readonly HashSet<int> lockedStates = [];

    protected readonly ZeltList<IForceTransition> forceTransitions = new(2);

    protected abstract int State { get; }

    protected bool IsCurrent => Owner.World.GetSingleComponent<GameStateComponent>()?.CurrentState == State;

    /// <summary>
    /// Changes with every change of state. Work that takes several frames can remember the number,
    /// to find out later whether the state was left in between, even if the game has returned to it.
    /// </summary>
    protected int Visit { get; private set; }

    public override void InitSystem()
    {
    }

    public void CommandGlobalReact(TransitionGameStateCommand command)
    {
        Visit++;
        if (command.To == State && (lockedStates.Count == 0 || lockedStates.Contains(command.From)))
            ProcessState(command.From, command.To);
    }

    /// <summary>
    /// Comes when another state is forced. Work that takes several frames is not cancelled: it has to check <see cref="Visit"/> itself.
    /// </summary>
    public void CommandGlobalReact(StopGameStateGlobalCommand command)
    {
        if (command.GameState != State)
            return;

        OnExitState();
        StopState();
    }

    public void AddLockFromState(int stateIndex) => lockedStates.Add(stateIndex);

    public void AddForceTransitions(IForceTransition forceTransition) => forceTransitions.Add(forceTransition);

    /// <summary>Starts the state's work, which has to end the state sooner or later.</summary>
    protected abstract void ProcessState(int from, int to);

    protected virtual void OnExitState()
    {
    }

    protected virtual void StopState()
    {
    }

    protected void EndState()
    {
        OnExitState();
        for (var i = 0; i < forceTransitions.Count; i++)
        {
            if (forceTransitions[i].ForceTransitionComplete(Owner, State))
                return;
        }

        Owner.World.Command(new EndGameStateCommand(State));
    }

    /// <summary>
    /// Sends the command to the world. When a listener throws, that is logged and the state's work
    /// goes on: otherwise one broken window could block the game.
    /// </summary>
    protected void Tell<T>(T command) where T : struct, IGlobalCommand => Hook.Call(this, _ => Owner.World.Command(command));

    protected static bool IsNeededStates(int from, int fromCheck, int to, int toCheck) => from == fromCheck && to == toCheck;

    protected bool IsNeededStates(int from, int to)
    {
        var state = Owner.World.GetSingleComponent<GameStateComponent>()!;
        return from == state.PreviousState && to == state.CurrentState;
    }
}
