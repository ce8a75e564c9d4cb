using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Visual", "Tells how the story begins, until the first battle is passed")]
public sealed class IntroComicsSystem : BaseComicsSystem, IReactGlobalCommand<IntroPassedCommand>
{
    protected override int State => GameStateIdentifierMap.IntroComicsState;

    protected override int Window => UIIdentifierMap.IntroComicsWindow_UIIdentifier;

    protected override int Comics => AnimationIdentifierMap.IntroComics;

    public void CommandGlobalReact(IntroPassedCommand command) => EndComics();

    protected override void ProcessState(int from, int to)
    {
        if (Owner.World.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed)
        {
            EndState();
            return;
        }

        Tell(new HideUICommand { UIViewType = UIIdentifierMap.LoadingScreen_UIIdentifier });
        base.ProcessState(from, to);
    }
}
