using ZeltFramework.Core;

namespace Components;

/// <summary>Bursts only when a fortress has felled the whole crowd. Otherwise such a cloud would hide those who live.</summary>
public sealed class VictoryPuff : FigureBurst
{
    protected override bool IsWanted => EntityManager.GetSingleComponent<BattleOutcomeComponent>()?.Outcome == BattleOutcome.Won
        || Host.GetInParents<HurledMonoComponent>() is { IsOneOfMany: true };
}
