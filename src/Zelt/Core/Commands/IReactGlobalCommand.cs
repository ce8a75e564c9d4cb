namespace ZeltFramework.Core;

/// <summary>Receives commands sent to the world of the system's entity. Generated code subscribes and unsubscribes the system.</summary>
public interface IReactGlobalCommand<T> : IHaveOwner where T : struct, IGlobalCommand
{
    void CommandGlobalReact(T command);
}
