using SceneEngine;
using ZeltFramework.Core;
using ZeltFramework.Engine;

namespace Components;

/// <summary>
/// On a boss. Whoever follows another one wears his kind's other skin, or both would melt into one lump at the tower. There they stand before
/// its guns, whose barrels would lie across their faces.
/// </summary>
public sealed class BossFigure : Script
{
    private const string OtherSkin = "Other";

    [Stored, SortingLayer] private int layerAtTower = 0;

    private SkeletonRenderer? figure;
    private int layer;
    private bool wearsOther;

    public void StandBeforeGuns(bool isAtTower)
    {
        if (figure is not null)
            figure.SortingLayer = isAtTower ? layerAtTower : layer;
    }

    protected override void OnEnable()
    {
        if (figure is null)
        {
            figure = Host.GetInParents<Actor>()?.SceneObject.GetInTree<SkeletonRenderer>();
            layer = figure?.SortingLayer ?? 0;
        }

        wearsOther = LastOther() is { wearsOther: false };
        if (figure is not null)
            figure.Skin = wearsOther ? figure.Skeleton?.FindSkin(OtherSkin) : null;
    }

    protected override void OnDisable() => StandBeforeGuns(false);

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
