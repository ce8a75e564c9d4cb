using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Player", "Counters", "Gives the player energy in the course of a battle")]
public sealed class EnergyGenerationSystem : BaseSystem, IUpdatableDelta,
    IReactGlobalCommand<ResetStateCommand>, IReactGlobalCommand<EnergyRewardRequestCommand>
{
    [Single] public EnergyGenerationComponent EnergyGeneration = null!;
    [Single] public PlayerEnergyComponent PlayerEnergy = null!;
    [Single] public GameStateComponent GameState = null!;
    [Single] public EnergyRewardBonusComponent EnergyRewardBonusComponent = null!;
    [Required] public EnergyGenerationProgressComponent EnergyGenerationProgress = null!;

    public override void InitSystem()
    {
    }

    /// <summary>Gives at most one point in a frame, and drops the rest of the progress.</summary>
    public void UpdateLocalDelta(float deltaTime)
    {
        if (!GameState.IsNeededState(GameStateIdentifierMap.BattleState))
            return;

        EnergyGenerationProgress.Progress += EnergyGeneration.Value * deltaTime;
        if (EnergyGenerationProgress.Progress < 1)
            return;

        EnergyGenerationProgress.Progress = 0;
        PlayerEnergy.ChangeValue(1);
    }

    public void CommandGlobalReact(ResetStateCommand command)
    {
        PlayerEnergy.SetValue(0);
        EnergyGenerationProgress.Progress = 0;
    }

    public void CommandGlobalReact(EnergyRewardRequestCommand command) => PlayerEnergy.ChangeValue(EnergyRewardBonusComponent.GetBonusValue());
}
