using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Tells the story's beginning until the first battle is passed.</summary>
public sealed class IntroComicsSystem : BaseGameStateSystem, IReactGlobalCommand<IntroPassedCommand>
{
    protected override int State => GameStateIdentifierMap.IntroComicsState;

    public override void InitSystem()
    {
    }

    public void OnUILoaded(Entity window) => window.Command(new PlayAnimationCommand { AnimationId = AnimationIdentifierMap.IntroComics });

    public void CommandGlobalReact(IntroPassedCommand command)
    {
        if (!IsCurrent)
            return;

        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.IntroComicsWindow_UIIdentifier });
        EndState();
    }

    protected override void ProcessState(int from, int to)
    {
        if (Owner.World.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed)
        {
            EndState();
            return;
        }

        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.LoadingScreen_UIIdentifier });
        EntityManager.Command(new ShowUICommand { UIViewType = UIIdentifierMap.IntroComicsWindow_UIIdentifier, OnUILoad = OnUILoaded });
    }
}
