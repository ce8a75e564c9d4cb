using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>On a boss. Whoever follows another one wears his kind's other skin, or both would melt into one lump at the tower.</summary>
public sealed class BossFigure : Script
{
    private const string OtherSkin = "Other";

    private SkeletonRenderer? figure;
    private bool wearsOther;

    protected override void OnEnable()
    {
        figure ??= Host.GetInParents<Actor>()?.SceneObject.GetInTree<SkeletonRenderer>();
        wearsOther = LastOther() is { wearsOther: false };
        if (figure is not null)
            figure.Skin = wearsOther ? figure.Skeleton?.FindSkin(OtherSkin) : null;
    }

    /// <summary>Whom this one follows.</summary>
    private BossFigure? LastOther()
    {
        BossFigure? last = null;
        foreach (var enemy in EntityManager.GetFilter(Filter.Get<EnemyTagComponent>(), Filter.Get<IsDeadTagComponent>()))
        {
            if (enemy.IsAlive() && enemy.AsActor()?.SceneObject.GetInTree<BossFigure>() is { } other && other != this
                && (last is null || other.Host.Position.X > last.Host.Position.X))
                last = other;
        }

        return last;
    }
}
