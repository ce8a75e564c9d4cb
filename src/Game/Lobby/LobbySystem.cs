using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "Lets the player change the tower until they start the battle")]
public sealed class LobbySystem : BaseGameStateSystem, IReactGlobalCommand<StartGameCommand>
{
    protected override int State => GameStateIdentifierMap.WaitForStartBattleState;

    public void CommandGlobalReact(StartGameCommand command)
    {
        if (!IsCurrent)
            return;

        Tell(new HideUICommand { UIViewType = UIIdentifierMap.LobbyUI_UIIdentifier });
        Tower?.RemoveComponent<InputListenerTagComponent>();
        GameEngine.Current.MainThread.Forget(StartBattle(Visit));
    }

    protected override void ProcessState(int from, int to)
    {
        Tower?.GetOrAddComponent<InputListenerTagComponent>();
        Tell(new HideUICommand { UIViewType = UIIdentifierMap.LoadingScreen_UIIdentifier });

        // The battle may have completed a quest, or made another one possible.
        Tell(new UpdateQuestGlobalCommand());
        Tell(new CheckQuestsGlobalCommand());
    }

    private static Entity? Tower => EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner;

    private async Task StartBattle(int visit)
    {
        // A block or weapon that is paid for and not yet in place would be missing from the save.
        while (TowerBlocksHolderComponent.Current is { IsUnderConstruction: true })
            await GameEngine.Current.MainThread.NextFrame();

        if (visit != Visit)
            return;

        Tell(new SaveCommand());
        EndState();
    }
}
