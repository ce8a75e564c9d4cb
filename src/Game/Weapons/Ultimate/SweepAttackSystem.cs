using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>An ultimate attack whose guns follow a point that runs along the road, away from the tower.</summary>
public abstract class SweepAttackSystem : UltimateAttackSystem
{
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;

    private const float OffsetFromTower = 0.3f;

    /// <summary>How far the point runs, as a share of the field's width.</summary>
    protected abstract float FieldRatio { get; }

    protected abstract AttackPointComponent Point { get; }

    protected override void Attack(float delta)
    {
        var progress = CurrentAttackTime / Duration;
        MovePoint(Math.Min(progress, 1));
        if (progress >= 1 || !IsTimeToStrike(delta))
            return;

        foreach (var weapon in TowerWeapons)
        {
            if (IsAttacking(weapon) && Damage.TryGetValue(weapon, out var damage))
                Strike(weapon, damage * DamageMultiplierComponent.Multiplier);
        }
    }

    protected virtual bool IsTimeToStrike(float delta) => true;

    protected abstract void Strike(Entity weapon, float damage);

    private void MovePoint(float progress)
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner is not { } tower)
            return;

        var way = EntityManager.GetSingleComponent<FieldInfoComponent>()!.FieldBounds.Size.X * FieldRatio;
        var front = tower.GetComponent<BodyBoundsProviderComponent>().Get.Bounds.Max.X + OffsetFromTower;
        Point.AttackPoint = new Vector3(front + way * progress, tower.GetPosition().Y, 0);
    }
}
