using ZeltFramework.Core;

namespace Systems;

public interface IWaitingCommand
{
    void NowYourTime(int worldIndex);
}

/// <summary>Keeps a global command until somebody says in which world its time has come.</summary>
public struct WaitingCommand<T>(T command) : IWaitingCommand where T : struct, IGlobalCommand
{
    private readonly T command = command;

    public readonly void NowYourTime(int worldIndex) => EntityManager.Command(command, worldIndex);
}
