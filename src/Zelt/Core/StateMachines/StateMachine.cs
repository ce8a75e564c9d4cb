using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core;

/// <remarks>
/// Requested changes are made in later updates, one in each, so that no state is interrupted in the
/// middle of its work. In state 0 the machine stands still.
/// </remarks>
[Documentation("FSM", "State", "A state machine for an entity: only the current state is updated")]
public sealed class StateMachine : IUpdatable, IDisposable
{
    private readonly Dictionary<int, BaseFSMState> states = new(8);
    private readonly Dictionary<int, ZeltList<ITransition>> transitions = new(2);
    private readonly Queue<int> changeState = new(1);
    private readonly Entity owner;

    // The owner may move to another world, but this world updates the machine until its end.
    private readonly World world;

    /// <param name="manualUpdate">
    /// True when the code that creates the machine also updates it. Otherwise the world does, even while the owner is paused.
    /// </param>
    public StateMachine(Entity owner, bool manualUpdate = false)
    {
        this.owner = owner;
        world = owner.World;
        if (!manualUpdate)
            world.RegisterUpdatable(this, true);
    }

    public int CurrentState { get; private set; }

    public int PreviousState { get; private set; }

    /// <summary>Adds the state. One with the same StateID is replaced.</summary>
    public void AddState(BaseFSMState state) => states.AddOrReplace(state.StateID, state);

    public bool RemoveState(BaseFSMState state) => states.Remove(state.StateID);

    public bool TryGetState(int id, out BaseFSMState? state) => states.TryGetValue(id, out state);

    /// <summary>Adds a possible change from the state. <see cref="NextState"/> uses the first one that is ready.</summary>
    public void AddTransition(int state, ITransition transition)
    {
        transitions.AddOrGet(state, out var ways);
        ways.Add(transition);
    }

    /// <summary>A change to 0 happens at once, without calling <see cref="BaseFSMState.Exit"/> on the current state.</summary>
    public void ChangeState(int toState)
    {
        if (toState == 0)
            (PreviousState, CurrentState) = (CurrentState, 0);

        changeState.Enqueue(toState);
    }

    /// <summary>Changes by the first transition that is ready, or else to the current state's default successor.</summary>
    public void NextState()
    {
        if (CurrentState == 0)
            return;

        if (transitions.TryGetValue(CurrentState, out var ways))
        {
            foreach (var way in ways)
            {
                if (!way.IsReady())
                    continue;

                ChangeState(way.ToState);
                return;
            }
        }

        ChangeState(states[CurrentState].NextStateID);
    }

    public void UpdateLocal()
    {
        // A change to a state that was never added is ignored, and the current state goes on.
        if (changeState.TryDequeue(out var toState) && states.TryGetValue(toState, out var next))
        {
            if (CurrentState != 0)
                states[CurrentState].Exit(owner);

            (PreviousState, CurrentState) = (CurrentState, next.StateID);
            next.Enter(owner);
        }

        if (CurrentState != 0)
            states[CurrentState].Update(owner);
    }

    public void Dispose()
    {
        foreach (var state in states.Values)
            state.Dispose();
        foreach (var way in transitions.Values.SelectMany(ways => ways).OfType<IDisposable>())
            way.Dispose();

        world.RegisterUpdatable(this, false);
    }
}
