namespace ZeltFramework.Core;

public partial class World
{
    /// <summary>
    /// Sends to every system of this world that reacts to the command. They have all run when the call returns, in the order
    /// in which they subscribed; systems of a paused entity are passed over.
    /// </summary>
    public void Command<T>(T command) where T : struct, IGlobalCommand => GlobalCommandListener<T>.Invoke(Index, command);

    /// <summary>For the systems' binders only.</summary>
    public void AddGlobalReactCommand<T>(ISystem system, IReactGlobalCommand<T> react) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.AddListener(Index, react);

    /// <summary>For the systems' binders only.</summary>
    public void RemoveGlobalReactCommand<T>(ISystem system) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.RemoveListener(Index, system);
}
