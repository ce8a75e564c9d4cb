using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Shows how a storey moves to another place, unless the player holds it: then it follows his finger.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>, IReactCommand<StoreyMovedCommand>
{
    public void CommandReact(StoreyMovedCommand command)
    {
        if (TowerBlocksHolderComponent.Current?.Held.Entity != Owner)
            part?.Fall(command.Way, command.IsPutDown);
    }
}
