using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// Plays the particle system of its object where a dead enemy's figure vanishes after the victory. During the battle such a cloud would
/// hide those who live.
/// </summary>
public sealed class VictoryPuff : Script
{
    private SkeletonRenderer? figure;

    protected override void OnEnable()
    {
        figure = Host.GetInParents<Actor>()?.SceneObject.GetInTree<SkeletonRenderer>();
        if (figure is not null)
            figure.Passed += Answer;
    }

    protected override void OnDisable()
    {
        if (figure is not null)
            figure.Passed -= Answer;
    }

    private void Answer(string passed)
    {
        if (passed == "gone" && EntityManager.GetSingleComponent<BattleOutcomeComponent>()?.Outcome == BattleOutcome.Won)
            Host.Get<ParticleSystem>()?.Play();
    }
}
