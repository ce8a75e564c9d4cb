using SceneEngine;
using ZeltFramework.Core;

namespace Components;

/// <summary>Reddens the edges of the screen while the hero is close to his end.</summary>
public sealed class PerilEdges : Script
{
    /// <summary>The part of his health below which his end is close.</summary>
    private const float Peril = 1 / 3f;

    [Stored] private Image edges = null!;

    protected override void Update() => edges.Host.Active =
        EntityManager.GetSingleComponent<BattleOutcomeComponent>() is { IsDecided: false }
        && EntityManager.GetSingleComponent<HeroTagComponent>()?.Owner.GetComponent<HealthComponent>() is { } health
        && health.Value < health.CalculatedMaxValue * Peril;
}
