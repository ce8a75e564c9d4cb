using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Weapon", "Player", "Shows the line along which the player aims")]
public sealed class ManualAimVisualSystem : ViewPartSystem<ManualAimMonoComponent>, IReactGlobalCommand<SetManualAimVisualCommand>
{
    public override void InitSystem()
    {
        base.InitSystem();
        Show(false);
    }

    public void CommandGlobalReact(SetManualAimVisualCommand command) => Show(command.IsEnable);

    private void Show(bool isShown)
    {
        if (part is not null)
            part.Host.Active = isShown;
    }
}
