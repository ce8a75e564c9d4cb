namespace ZeltFramework.Core;

/// <summary>Hears a command sent to its own entity. The system's binder subscribes and unsubscribes it.</summary>
public interface IReactCommand<T> : IHaveOwner where T : struct, ICommand
{
    void CommandReact(T command);
}
