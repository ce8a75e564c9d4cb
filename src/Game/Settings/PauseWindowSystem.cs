using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("UI", "The window in which a battle waits")]
public sealed class PauseWindowSystem : BaseOptionsWindowSystem<PauseWindowMonoComponent>, IUpdatable
{
    [Single] public BattleOutcomeComponent BattleOutcomeComponent = null!;

    public override void InitSystem()
    {
        base.InitSystem();
        View.EndBattleButton.Clicked += LeaveBattle;
    }

    /// <summary>The battle may be decided just when the player asks for the pause. Then the window opens too late, and closes at once.</summary>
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
