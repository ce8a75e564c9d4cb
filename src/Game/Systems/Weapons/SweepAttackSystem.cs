using System.Numerics;
using Components;
using SceneEngine;
using ZeltFramework.Core;

namespace Systems;

/// <summary>An ultimate attack: every gun of one kind follows a point that runs along the road, away from the tower.</summary>
public abstract class SweepAttackSystem : BaseAbilitySystem, IUpdatable
{
    [Required] public AttackDurationComponent AttackDurationComponent = null!;
    [Required] public ContactFilter2DComponent ContactFilter2DComponent = null!;
    [Required] public DamageMultiplierComponent DamageMultiplierComponent = null!;

    private const float OffsetFromTower = 0.3f;

    private float currentAttackTime;
    private bool isAttacking;
    private EntitiesFilter towerWeapons = null!;

    protected abstract int WeaponId { get; }

    /// <summary>The part of the field's width that the point passes.</summary>
    protected abstract float FieldRatio { get; }

    protected abstract AttackPointComponent Point { get; }

    public override void InitSystem() => towerWeapons = Owner.World.GetFilter(
        Filter.Get<WeaponTagComponent, TowerPartTagComponent>(), Filter.Get<IsDeadTagComponent>());

    public override void Execute(Entity? owner, Entity? target, bool enable)
    {
        if (enable && isAttacking)
            return;

        currentAttackTime = 0;
        isAttacking = enable;
        if (!enable)
            return;

        if (Owner.TryGetComponent(out EnergyCostComponent? cost))
            EntityManager.GetSingleComponent<PlayerEnergyComponent>()!.ChangeValue(-cost.Value);
        Owner.GetOrAddComponent<AbilityInProgressTagComponent>();
        towerWeapons.ForceUpdateFilter();
        foreach (var weapon in towerWeapons)
        {
            if (IsOfKind(weapon))
                weapon.GetOrAddComponent<UltimateInProgressTagComponent>();
        }
    }

    public void UpdateLocal()
    {
        if (!isAttacking)
            return;

        var delta = GameEngine.Current.Clock.Delta;
        currentAttackTime += delta;
        var progress = currentAttackTime / AttackDurationComponent.Value;
        MovePoint(Math.Min(progress, 1));

        var strikes = progress < 1 && IsTimeToStrike(delta);
        towerWeapons.ForceUpdateFilter();
        foreach (var weapon in towerWeapons)
        {
            if (!IsOfKind(weapon) || !weapon.ContainsMask<UltimateInProgressTagComponent>())
                continue;

            if (progress >= 1)
                Release(weapon);
            else if (strikes && Damage.TryGetValue(weapon, out var damage))
                Strike(weapon, damage * DamageMultiplierComponent.Multiplier);
        }

        if (progress < 1)
            return;

        Owner.RemoveComponent<AbilityInProgressTagComponent>();
        isAttacking = false;
    }

    protected virtual bool IsTimeToStrike(float delta) => true;

    protected abstract void Strike(Entity weapon, float damage);

    protected virtual void Release(Entity weapon) => weapon.RemoveComponent<UltimateInProgressTagComponent>();

    private bool IsOfKind(Entity weapon) => weapon.IsAlive() && weapon.GetComponent<WeaponTagComponent>().WeaponId == WeaponId;

    private void MovePoint(float progress)
    {
        if (EntityManager.GetSingleComponent<TowerTagComponent>()?.Owner is not { } tower)
            return;

        var way = EntityManager.GetSingleComponent<FieldInfoComponent>()!.FieldBounds.Size.X * FieldRatio;
        var front = tower.GetComponent<BodyBoundsProviderComponent>().Get.Bounds.Max.X + OffsetFromTower;
        Point.AttackPoint = new Vector3(front + way * progress, tower.GetPosition().Y, 0);
    }
}
