namespace ZeltFramework.Core;

/// <summary>The systems of one world that react to one type of command sent to their own entity, by the index of the entity.</summary>
/// <remarks>
/// An unsubscribing system is removed at once and the entity's last system fills its place. When
/// that happens while a command is being delivered, the moved system may miss this command.
/// </remarks>
public sealed class LocalCommandListener<T>(int world) : IDisposable where T : struct, ICommand
{
    /// <summary>By the index of the world; null until one of the world's systems subscribes.</summary>
    public static readonly ZeltList<LocalCommandListener<T>?> ListenersToWorld = new(4);

    // By the index of the entity. A list can stay for the next entity with this index, since all systems unsubscribe before their entity is
    // released.
    private readonly ZeltList<ZeltList<IReactCommand<T>>?> listeners = new(16);

    public static void AddListener(int index, IReactCommand<T> react)
    {
        if (Find(index) is not { } listener)
        {
            ListenersToWorld.AddToIndex(listener = new(index), index);
            react.Owner.World.CommandListeners.Add(listener);
        }

        listener.AddListener(react);
    }

    public static void RemoveListener(int index, IHaveOwner react) => Find(index)?.RemoveListener(react);

    public static void Invoke(int worldIndex, int entityIndex, in T command) => Find(worldIndex)?.Invoke(entityIndex, command);

    private static LocalCommandListener<T>? Find(int index) => index < ListenersToWorld.Count ? ListenersToWorld.Data[index] : null;

    public void AddListener(IReactCommand<T> react)
    {
        var entity = react.Owner.Index;
        if (entity >= listeners.Count)
            listeners.AddToIndex(null, entity);

        (listeners[entity] ??= new()).Add(react);
    }

    /// <summary>Removes the system, even if it has subscribed several times.</summary>
    public void RemoveListener(IHaveOwner listener)
    {
        if (ListenersOf(listener.Owner.Index) is not { } reacting)
            return;

        for (var i = 0; i < reacting.Count;)
        {
            if (ReferenceEquals(reacting[i], listener))
                reacting.RemoveAtSwap(i);
            else
                i++;
        }
    }

    /// <summary>The caller checks whether the entity is alive and not paused.</summary>
    public void Invoke(int entity, in T data)
    {
        if (ListenersOf(entity) is not { } reacting)
            return;

        // Systems that subscribe meanwhile don't get this command. Those that leave make the list shorter; when the entity dies, all do.
        var count = reacting.Count;
        for (var i = 0; i < count && i < reacting.Count; i++)
            reacting.Data[i].CommandReact(data);
    }

    /// <summary>Called when the world ends, so that the next one with its index starts without listeners.</summary>
    public void Dispose() => ListenersToWorld[world] = null;

    private ZeltList<IReactCommand<T>>? ListenersOf(int entity) => entity < listeners.Count ? listeners.Data[entity] : null;
}
