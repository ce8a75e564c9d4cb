namespace ZeltFramework.Core;

public partial class Entity
{
    /// <summary>
    /// Sends the command to those systems of this entity that react to it; they have all run when
    /// the call returns. A paused or destroyed entity's systems do not get it, not even later.
    /// </summary>
    public void Command<T>(T command) where T : struct, ICommand
    {
        if (!IsPaused && this.IsAlive())
            LocalCommandListener<T>.Invoke(World.Index, Index, command);
    }
}
