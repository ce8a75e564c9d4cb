namespace ZeltFramework.Core;

public partial class Entity
{
    /// <summary>
    /// Sends to the systems of this entity that react to the command. They have all run when the call returns. A paused or
    /// dead entity hears nothing, also not later.
    /// </summary>
    public void Command<T>(T command) where T : struct, ICommand
    {
        if (!IsPaused && IsAlive)
            LocalCommandListener<T>.Invoke(World.Index, Index, command);
    }
}
