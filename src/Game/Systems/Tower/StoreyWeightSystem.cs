using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets a storey of the tower give way to its gun, and fall when one below it is gone.</summary>
public sealed class StoreyWeightSystem : ViewPartSystem<StoreyWeight>,
    IReactCommand<WeaponExecutedAbilityCommand>, IReactCommand<StoreyFellCommand>
{
    public void CommandReact(WeaponExecutedAbilityCommand command) => part?.Push();

    public void CommandReact(StoreyFellCommand command) => part?.Fall(command.Height, command.Foot);
}
