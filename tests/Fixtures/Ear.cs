using ZeltFramework.Core;

namespace Game.Tests.Commands;

/// <summary>Calls an action for every command of one type that is sent to the world, or to an entity, from now on.</summary>
public static class Ear
{
    public static void On<T>(Action<T> action) where T : struct, IGlobalCommand =>
        GlobalCommandListener<T>.AddListener(0, new Listener<T>(action) { Owner = Entity.Get("ear").Init() });

    public static void On<T>(Entity entity, Action<T> action) where T : struct, ICommand =>
        LocalCommandListener<T>.AddListener(0, new LocalListener<T>(action) { Owner = entity });

    private sealed class Listener<T>(Action<T> action) : IReactGlobalCommand<T> where T : struct, IGlobalCommand
    {
        public Entity Owner { get; set; } = null!;

        public void CommandGlobalReact(T command) => action(command);
    }

    private sealed class LocalListener<T>(Action<T> action) : IReactCommand<T> where T : struct, ICommand
    {
        public Entity Owner { get; set; } = null!;

        public void CommandReact(T command) => action(command);
    }
}
