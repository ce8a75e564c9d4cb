namespace ZeltFramework.Core;

/// <summary>The systems of one world that react to one type of global command.</summary>
/// <remarks>
/// When a system unsubscribes while a command is being delivered, its place is only marked as empty, so that the
/// loop misses no other system. The gaps are filled with the last systems when the outermost delivery is over.
/// </remarks>
public sealed class GlobalCommandListener<T>(int world) : IDisposable where T : struct, IGlobalCommand
{
    /// <summary>By the index of the world; null until one of the world's systems subscribes.</summary>
    public static readonly ZeltList<GlobalCommandListener<T>?> ListenersToWorld = new(4);

    private readonly ZeltList<Subscription<IReactGlobalCommand<T>>> listeners = new(16);
    private int deliveries;
    private bool hasGaps;

    public static void AddListener(int index, IReactGlobalCommand<T> react)
    {
        if (Find(index) is not { } listener)
        {
            ListenersToWorld.AddToIndex(listener = new(index), index);
            react.Owner.World.CommandListeners.Add(listener);
        }

        listener.AddListener(react);
    }

    public static void RemoveListener(int index, IHaveOwner react) => Find(index)?.RemoveListener(react);

    public static void Invoke(int worldIndex, in T command) => Find(worldIndex)?.Invoke(command);

    private static GlobalCommandListener<T>? Find(int index) => index < ListenersToWorld.Count ? ListenersToWorld.Data[index] : null;

    public void AddListener(IReactGlobalCommand<T> react) => listeners.Add(new(react, react.Owner));

    /// <summary>Removes the system, even if it has subscribed several times.</summary>
    public void RemoveListener(IHaveOwner listener)
    {
        for (var i = 0; i < listeners.Count; i++)
        {
            if (ReferenceEquals(listeners[i].Listener, listener))
                LeaveGap(i);
        }

        CloseGaps();
    }

    /// <summary>Systems of dead entities are removed; systems of paused entities only miss this command.</summary>
    public void Invoke(in T data)
    {
        var count = listeners.Count;
        deliveries++;
        try
        {
            for (var i = 0; i < count; i++)
            {
                // Reads the array again each time: a listener may have subscribed another system, which can replace the array.
                var (listener, owner) = listeners.Data[i];
                if (listener is null)
                    continue;

                if (!owner.IsAlive())
                    LeaveGap(i);
                else if (!owner.IsPaused)
                    listener.CommandGlobalReact(data);
            }
        }
        finally
        {
            deliveries--;
            CloseGaps();
        }
    }

    /// <summary>Called when the world ends, so that the next one with its index starts without listeners.</summary>
    public void Dispose() => ListenersToWorld[world] = null;

    private void LeaveGap(int position)
    {
        listeners[position] = default;
        hasGaps = true;
    }

    private void CloseGaps()
    {
        if (!hasGaps || deliveries > 0)
            return;

        for (var i = 0; i < listeners.Count;)
        {
            if (listeners[i].Listener is null)
                listeners.RemoveAtSwap(i);
            else
                i++;
        }

        hasGaps = false;
    }
}
