using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Shows in the first battle how to aim, until the player does it or the tutorial points at something.</summary>
public sealed class AimHintSystem : ViewPartSystem<AimHintMonoComponent>,
    IReactGlobalCommand<SetManualAimVisualCommand>, IReactGlobalCommand<TutorialStageCommand>
{
    [Single] public TutorialInfoComponent TutorialInfoComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        if (TutorialInfoComponent.IsFirstBattlePassed)
            Hide();
    }

    public void CommandGlobalReact(SetManualAimVisualCommand command)
    {
        if (command.IsEnable)
            Hide();
    }

    public void CommandGlobalReact(TutorialStageCommand command) => Hide();

    private void Hide()
    {
        if (part is not null)
            part.Host.Active = false;
    }
}
