using ZeltFramework.Core;

namespace Components;

/// <summary>Bursts only after the victory. During the battle such a cloud would hide those who live.</summary>
public sealed class VictoryPuff : FigureBurst
{
    protected override bool IsWanted => EntityManager.GetSingleComponent<BattleOutcomeComponent>()?.Outcome == BattleOutcome.Won;
}
