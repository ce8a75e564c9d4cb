using ZeltFramework.Core;

namespace Systems;

public interface IWaitingCommand
{
    void NowYourTime(int worldIndex);
}

/// <summary>Keeps a global command, to be sent later to a world that is chosen then.</summary>
public struct WaitingCommand<T>(T command) : IWaitingCommand where T : struct, IGlobalCommand
{
    private readonly T command = command;

    public readonly void NowYourTime(int worldIndex) => EntityManager.Command(command, worldIndex);
}
