using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Shows how a storey is pushed back when its gun shoots, and how it moves to another place.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>,
    IReactCommand<WeaponExecutedAbilityCommand>, IReactCommand<StoreyMovedCommand>
{
    public void CommandReact(WeaponExecutedAbilityCommand command)
    {
        if (command.Enable)
            part?.Push();
    }

    public void CommandReact(StoreyMovedCommand command)
    {
        if (command.IsBought)
            part?.Arrive(command.Height, command.Foot);
        else if (command.IsFall)
            part?.Fall(command.Height, command.Foot);
        else
            part?.MakeRoom(command.Height);
    }
}
