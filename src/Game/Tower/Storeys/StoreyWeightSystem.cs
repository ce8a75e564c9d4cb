using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Shows how a storey is pushed back when its gun shoots, and how it moves to another place.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>,
    IReactCommand<WeaponExecutedAbilityCommand>, IReactCommand<StoreyMovedCommand>, IReactCommand<StoreyHitCommand>
{
    public void CommandReact(WeaponExecutedAbilityCommand command)
    {
        if (command.Enable)
            part?.Push();
    }

    public void CommandReact(StoreyMovedCommand command)
    {
        if (command.IsFall)
            part?.Fall(command.Height, command.Foot, command.IsHeard);
        else
            part?.MakeRoom(command.Height);
    }

    public void CommandReact(StoreyHitCommand command) => part?.GiveWay(command.Foot, command.Top);
}
