using Commands;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Goes on with the story after a won battle.</summary>
public sealed class MiniComicsSystem : BaseGameStateSystem, IReactGlobalCommand<MiniComicsPassedCommand>
{
    protected override int State => GameStateIdentifierMap.MiniComicsState;

    public override void InitSystem()
    {
    }

    public void OnUILoaded(Entity window) => window.Command(new PlayAnimationCommand { AnimationId = AnimationIdentifierMap.MiniComics });

    public void CommandGlobalReact(MiniComicsPassedCommand command)
    {
        if (!IsCurrent)
            return;

        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.MiniComicsWindow_UIIdentifier });
        EndState();
    }

    protected override void ProcessState(int from, int to) =>
        EntityManager.Command(new ShowUICommand { UIViewType = UIIdentifierMap.MiniComicsWindow_UIIdentifier, OnUILoad = OnUILoaded });
}
