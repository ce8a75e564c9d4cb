namespace ZeltFramework.Core;

/// <summary>Hears a command sent to its entity's world. The system's binder subscribes and unsubscribes it.</summary>
public interface IReactGlobalCommand<T> : IHaveOwner where T : struct, IGlobalCommand
{
    void CommandGlobalReact(T command);
}
