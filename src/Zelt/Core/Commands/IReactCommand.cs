namespace ZeltFramework.Core;

/// <summary>Receives commands sent to the system's own entity. Generated code subscribes and unsubscribes the system.</summary>
public interface IReactCommand<T> : IHaveOwner where T : struct, ICommand
{
    void CommandReact(T command);
}
