using Commands;
using Components;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Systems;

[Documentation("Tutorial", "Animation", "Moves the pointing hands of its object as long as its step of the tutorial runs")]
public sealed class TutorialCursorAnimationSystem : BaseSystem, IHaveActor, IReactGlobalCommand<TutorialStageCommand>
{
    [Required] public TutorialStageTagComponent TutorialStageTagComponent = null!;

    private ITutorialAnimation[] tutorialCursorAnimations = [];

    public Actor? Actor { get; set; }

    public override void InitSystem() => Actor!.TryGetComponents(out tutorialCursorAnimations);

    public void CommandGlobalReact(TutorialStageCommand command)
    {
        if (command.Id != TutorialStageTagComponent.TutorialId)
            return;

        foreach (var animation in tutorialCursorAnimations)
            animation.Show(command.Active);
    }

    public override void Dispose()
    {
        base.Dispose();
        tutorialCursorAnimations = [];
    }
}
