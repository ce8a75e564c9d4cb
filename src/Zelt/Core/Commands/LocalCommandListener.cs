namespace ZeltFramework.Core;

/// <summary>The systems of one world that react to one command sent to their own entity, by the index of that entity.</summary>
/// <remarks>
/// A removal takes effect at once, also while a command is on its way: the last system of the entity moves into the gap, and
/// when the walk has passed the gap already, that system hears only the next command.
/// </remarks>
public sealed class LocalCommandListener<T> : IDisposable where T : struct, ICommand
{
    /// <summary>By the index of the world. A world has none until a system subscribes.</summary>
    public static readonly ZeltList<LocalCommandListener<T>?> ListenersToWorld = new(4);

    // By the index of the entity. The next tenant of its slot gets the list: every system leaves it before its entity is released.
    private readonly ZeltList<ZeltList<Subscription<IReactCommand<T>>>?> listeners = new(16);

    public static void AddListener(int index, IReactCommand<T> react) => OfWorld(index).AddListener(react);

    public static void RemoveListener(int index, IHaveOwner react) => OfWorld(index).RemoveListener(react);

    public static void Invoke(int worldIndex, int entityIndex, in T command)
    {
        if (worldIndex < ListenersToWorld.Count)
            ListenersToWorld.Data[worldIndex]?.Invoke(entityIndex, command);
    }

    private static LocalCommandListener<T> OfWorld(int index)
    {
        if (index < ListenersToWorld.Count)
            return ListenersToWorld.Data[index] ??= new();

        var listener = new LocalCommandListener<T>();
        ListenersToWorld.AddToIndex(listener, index);
        return listener;
    }

    public void AddListener(IReactCommand<T> react)
    {
        var entity = react.Owner.Index;
        if (entity >= listeners.Count)
            listeners.AddToIndex(null, entity);

        (listeners[entity] ??= new()).Add(new(react, react.Owner));
    }

    /// <summary>Ends all its subscriptions, however often it has subscribed.</summary>
    public void RemoveListener(IHaveOwner listener)
    {
        if (ListenersOf(listener.Owner.Index) is not { } reacting)
            return;

        for (var i = 0; i < reacting.Count;)
        {
            if (ReferenceEquals(reacting[i].Listener, listener))
                reacting.RemoveAtSwap(i);
            else
                i++;
        }
    }

    /// <summary>Whether the entity is paused is the sender's question; a dead owner's systems are passed over, but stay.</summary>
    public void Invoke(int entity, in T data)
    {
        if (ListenersOf(entity) is not { } reacting)
            return;

        var count = reacting.Count;
        for (var i = 0; i < count; i++)
        {
            // The array is read anew each time: a listener may have made it grow, or have removed others and left its end empty.
            var (listener, owner) = reacting.Data[i];
            if (owner.IsAlive())
                listener!.CommandReact(data);
        }
    }

    public void Dispose() => listeners.Clear();

    private ZeltList<Subscription<IReactCommand<T>>>? ListenersOf(int entity) => entity < listeners.Count ? listeners[entity] : null;
}
