namespace ZeltFramework.Core;

/// <summary>The systems of one world that react to one type of command sent to their own entity, by the index of the entity.</summary>
/// <remarks>
/// An unsubscribing system is removed at once and the entity's last system fills its place. When
/// that happens while a command is being delivered, the moved system may miss this command.
/// </remarks>
public sealed class LocalCommandListener<T> : IDisposable where T : struct, ICommand
{
    /// <summary>By the index of the world; null until one of the world's systems subscribes.</summary>
    public static readonly ZeltList<LocalCommandListener<T>?> ListenersToWorld = new(4);

    // By the index of the entity. A list can stay for the next entity with this index, since all systems unsubscribe before their entity is
    // released.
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

    /// <summary>Removes the system, even if it has subscribed several times.</summary>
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

    /// <summary>The caller checks whether the entity is paused. Systems of a dead entity are skipped but stay subscribed.</summary>
    public void Invoke(int entity, in T data)
    {
        if (ListenersOf(entity) is not { } reacting)
            return;

        var count = reacting.Count;
        for (var i = 0; i < count; i++)
        {
            // Reads the array again each time: a listener may have replaced it by subscribing a system, or have emptied its end by removing
            // some.
            var (listener, owner) = reacting.Data[i];
            if (owner.IsAlive())
                listener!.CommandReact(data);
        }
    }

    public void Dispose() => listeners.Clear();

    private ZeltList<Subscription<IReactCommand<T>>>? ListenersOf(int entity) => entity < listeners.Count ? listeners[entity] : null;
}
