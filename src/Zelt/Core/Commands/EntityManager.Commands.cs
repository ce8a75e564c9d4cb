namespace ZeltFramework.Core;

public partial class EntityManager
{
    /// <summary>
    /// Sends the command to the world with this index; <see cref="AllWorld"/> sends it to every world, in the order of their indexes.
    /// </summary>
    public static void Command<T>(T command, int world = 0) where T : struct, IGlobalCommand
    {
        var count = Worlds.Length;
        if (world == AllWorld)
        {
            for (var i = 0; i < count; i++)
                Worlds[i]?.Command(command);
        }
        else if (world < count)
            Worlds[world]?.Command(command);
    }
}
