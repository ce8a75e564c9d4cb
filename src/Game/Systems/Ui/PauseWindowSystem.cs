using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

public sealed class PauseWindowSystem : BaseOptionsWindowSystem<PauseWindowMonoComponent>
{
    public override void InitSystem()
    {
        base.InitSystem();
        View.EndBattleButton.Clicked += LeaveBattle;
    }

    public void LeaveBattle()
    {
        EntityManager.Command(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.LoseState });
        ClosePauseWindow();
    }
}
