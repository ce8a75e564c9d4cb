using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets a storey of the tower give way to its gun, and fall or rise when it gets another place.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>,
    IReactCommand<WeaponExecutedAbilityCommand>, IReactCommand<StoreyMovedCommand>
{
    public void CommandReact(WeaponExecutedAbilityCommand command) => part?.Push();

    public void CommandReact(StoreyMovedCommand command) => part?.Move(command.Height, command.Foot);
}
