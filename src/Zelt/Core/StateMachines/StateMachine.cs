using ZeltFramework.Core.Helpers;

namespace ZeltFramework.Core;

/// <remarks>
/// A change that is asked for happens in a later update, one in each, so that no state is left in the middle of its own work. In state 0
/// the machine stands still.
/// </remarks>
[Documentation("FSM", "State", "Has one of several states at a time do an entity's work")]
public sealed class StateMachine : IUpdatable, IDisposable
{
    private readonly Dictionary<int, BaseFSMState> states = new(8);
    private readonly Dictionary<int, ZeltList<ITransition>> transitions = new(2);
    private readonly Queue<int> changeState = new(1);
    private readonly Entity owner;

    // The owner may move to another one, but the machine is updated here until its end.
    private readonly World world;

    /// <param name="manualUpdate">Only its maker updates the machine. Otherwise its world does, also while the owner is paused.</param>
    public StateMachine(Entity owner, bool manualUpdate = false)
    {
        this.owner = owner;
        world = owner.World;
        if (!manualUpdate)
            world.RegisterUpdatable(this, true);
    }

    public int CurrentState { get; private set; }

    public int PreviousState { get; private set; }

    /// <summary>Replaces the state that has the same number.</summary>
    public void AddState(BaseFSMState state) => states.AddOrReplace(state.StateID, state);

    public bool RemoveState(BaseFSMState state) => states.Remove(state.StateID);

    public bool TryGetState(int id, out BaseFSMState? state) => states.TryGetValue(id, out state);

    /// <summary>A way out of the state. <see cref="NextState"/> takes the first that is ready.</summary>
    public void AddTransition(int state, ITransition transition)
    {
        transitions.AddOrGet(state, out var ways);
        ways.Add(transition);
    }

    /// <summary>To 0 it changes at once, and the state that ends so gets no <see cref="BaseFSMState.Exit"/>.</summary>
    public void ChangeState(int toState)
    {
        if (toState == 0)
            (PreviousState, CurrentState) = (CurrentState, 0);

        changeState.Enqueue(toState);
    }

    /// <summary>Leaves the state by a transition that is ready, or else for its own successor.</summary>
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
        // A state that nobody has added is never entered, and the one before it goes on.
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
