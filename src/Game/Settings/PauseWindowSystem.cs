using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "The window in which a battle waits")]
public sealed class PauseWindowSystem : BaseOptionsWindowSystem<PauseWindowMonoComponent>, IUpdatable
{
    [Single] public GameStateComponent GameStateComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        View.EndBattleButton.Clicked += LeaveBattle;
    }

    /// <summary>The battle may end in the moment in which somebody asks for the pause, and the window come too late.</summary>
    public void UpdateLocal()
    {
        if (!GameStateComponent.IsNeededState(GameStateIdentifierMap.BattleState))
            Owner.Command(new HideUICommand());
    }

    public void LeaveBattle()
    {
        EntityManager.Command(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.LoseState });
        ClosePauseWindow();
    }
}
