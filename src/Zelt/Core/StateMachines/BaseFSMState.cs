namespace ZeltFramework.Core;

/// <param name="nextDefaultState">The state that follows when no transition is ready.</param>
[Documentation("FSM", "State", "One state of a state machine")]
public abstract class BaseFSMState(StateMachine stateMachine, int nextDefaultState) : IDisposable
{
    public int NextStateID { get; } = nextDefaultState;

    /// <summary>Any number except 0.</summary>
    public abstract int StateID { get; }

    public abstract void Enter(Entity owner);

    public abstract void Exit(Entity owner);

    public abstract void Update(Entity owner);

    public virtual void Dispose()
    {
    }

    protected void EndState() => stateMachine.NextState();

    protected bool IsCurrentState() => stateMachine.CurrentState == StateID;
}

/// <summary>A possible change from one state to another.</summary>
public interface ITransition
{
    int ToState { get; }

    bool IsReady();
}
