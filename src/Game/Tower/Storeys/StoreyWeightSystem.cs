using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets a storey of the tower give way when its gun shoots, and shows how the storey comes to another place.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>,
    IReactCommand<WeaponExecutedAbilityCommand>, IReactCommand<StoreyMovedCommand>
{
    public void CommandReact(WeaponExecutedAbilityCommand command) => part?.Push();

    public void CommandReact(StoreyMovedCommand command)
    {
        if (command.IsFall)
            part?.Fall(command.Height, command.Foot);
        else
            part?.MakeRoom(command.Height);
    }
}
