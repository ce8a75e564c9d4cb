using Commands;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>Lets the player change the tower until they start the battle.</summary>
public sealed class LobbySystem : BaseGameStateSystem, IReactGlobalCommand<StartGameCommand>
{
    private bool isOpen;

    protected override int State => GameStateIdentifierMap.WaitForStartBattleState;

    public void CommandGlobalReact(StartGameCommand command)
    {
        if (!isOpen)
            return;

        isOpen = false;
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.LobbyUI_UIIdentifier });
        Tower?.RemoveComponent<InputListenerTagComponent>();
        Engine.Current.MainThread.Forget(StartBattle(Visit));
    }

    protected override void ProcessState(int from, int to)
    {
        isOpen = true;
        Tower?.GetOrAddComponent<InputListenerTagComponent>();
        EntityManager.Command(new HideUICommand { UIViewType = UIIdentifierMap.LoadingScreen_UIIdentifier });
    }

    protected override void StopState() => isOpen = false;

    private Entity? Tower => Owner.World.GetSingleComponent<TowerTagComponent>()?.Owner;

    private async Task StartBattle(int visit)
    {
        // What is paid for and not yet in place would be missing from the save.
        while (Tower is { } tower && tower.TryGetComponent<TowerBlocksHolderComponent>(out var blocks) && blocks.IsUnderConstruction)
            await Engine.Current.MainThread.NextFrame();

        if (visit != Visit)
            return;

        EntityManager.Command(new SaveCommand());
        EndState();
    }
}
