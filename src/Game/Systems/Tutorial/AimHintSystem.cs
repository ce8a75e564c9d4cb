using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

/// <summary>Shows in the first battle how to aim, until the player does it or the tutorial points at something.</summary>
public sealed class AimHintSystem : BaseSystem, IHaveActor,
    IReactGlobalCommand<SetManualAimVisualCommand>, IReactGlobalCommand<TutorialStageCommand>
{
    [Single] public TutorialInfoComponent TutorialInfoComponent = null!;

    public Actor? Actor { get; set; }

    public override void InitSystem()
    {
        if (TutorialInfoComponent.IsFirstBattlePassed)
            Hide();
    }

    public void CommandGlobalReact(SetManualAimVisualCommand command)
    {
        if (command.IsEnable)
            Hide();
    }

    public void CommandGlobalReact(TutorialStageCommand command) => Hide();

    private void Hide() => Actor!.SceneObject.Active = false;
}
