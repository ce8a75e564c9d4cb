using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "The pause window of a battle")]
public sealed class PauseWindowSystem : BaseOptionsWindowSystem<PauseWindowMonoComponent>, IUpdatable
{
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        View.EndBattleButton.Clicked += LeaveBattle;
    }

    /// <summary>Closes the window at once if the battle was decided while the window was opening.</summary>
    public void UpdateLocal()
    {
        if (BattleOutcomeComponent.IsDecided)
            Owner.GetComponent<UITagComponent>().Hide();
    }

    public void LeaveBattle()
    {
        if (!BattleOutcomeComponent.IsDecided)
            EntityManager.Command(new ForceGameStateTransitionGlobalCommand { GameState = GameStateIdentifierMap.LoseState });
        ClosePauseWindow();
    }
}
