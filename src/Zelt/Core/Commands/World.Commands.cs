namespace ZeltFramework.Core;

public partial class World
{
    /// <summary>One for each type of command that somebody in this world has subscribed to.</summary>
    internal List<IDisposable> CommandListeners { get; } = [];

    /// <summary>
    /// Sends the command to every system of this world that reacts to it; they have all run when the call returns. Do not rely on their
    /// order: when a system unsubscribes, the last one takes its place. Systems of paused entities are skipped.
    /// </summary>
    public void Command<T>(T command) where T : struct, IGlobalCommand
    {
        // The next world with its index must not hear an ended one.
        if (IsAlive)
            GlobalCommandListener<T>.Invoke(Index, command);
    }

    /// <summary>Only for the generated code that binds systems.</summary>
    public void AddGlobalReactCommand<T>(ISystem system, IReactGlobalCommand<T> react) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.AddListener(Index, react);

    /// <summary>Only for the generated code that binds systems.</summary>
    public void RemoveGlobalReactCommand<T>(ISystem system) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.RemoveListener(Index, system);
}
