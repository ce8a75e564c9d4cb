using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("GameState", "Opens the lobby, or starts the battle at once if it is the player's first")]
public sealed class LoadLobbySystem : BaseGameStateSystem
{
    protected override int State => GameStateIdentifierMap.LoadLobbyState;

    protected override void ProcessState(int from, int to)
    {
        RefreshRegeneration();
        if (!EntityManager.GetSingleComponent<TutorialInfoComponent>()!.IsFirstBattlePassed)
        {
            Tell(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.BattleState });
            return;
        }

        Tell(new ShowUICommand { UIViewType = UIIdentifierMap.LobbyUI_UIIdentifier });
        EndState();
    }

    private void RefreshRegeneration()
    {
        var level = EntityManager.GetSingleComponent<EnergyLevelComponent>()!.Value;
        var regeneration = EntityManager.GetSingleComponent<EnergyUpgradeComponent>()!.GetRegenerationValue(level);
        EntityManager.GetSingleComponent<EnergyGenerationComponent>()!.SetValue(regeneration);
    }
}
