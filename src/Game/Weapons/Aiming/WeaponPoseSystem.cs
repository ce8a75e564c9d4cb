using Components;
using ZeltFramework.Core;

namespace Systems;

[Documentation("Animation", "Weapon", "Lets a gun be seen aiming only shortly before it can shoot, for many steep barrels are a knot, and its shots pass the other guns. One that had to reach out or up stays there while it has a target")]
public sealed class WeaponPoseSystem : BaseSystem, IPriorityLateUpdatable
{
    [Required] public CurrentAttackTargetComponent CurrentAttackTargetComponent = null!;
    [Required] public WeaponRotatorProviderComponent WeaponRotatorProviderComponent = null!;
    [Required] public AbilitiesByTypeHolderComponent AbilitiesByTypeHolderComponent = null!;

    /// <summary>Longer than a gun takes to be raised: its barrel has to be there at the shot.</summary>
    private const float SecondsBeforeShot = 0.3f;

    private EntitiesFilter weaponsOfTower = null!;

    public int Priority => 10;

    public override void InitSystem() => weaponsOfTower = EntityManager.GetFilter(
        Filter.Get<WeaponTagComponent, TowerPartTagComponent, WeaponRotatorProviderComponent>(), Filter.Get<IsDeadTagComponent>());

    public void PriorityLateUpdateLocal()
    {
        var rotator = WeaponRotatorProviderComponent.WeaponRotator;
        foreach (var weapon in weaponsOfTower)
        {
            if (weapon != Owner && weapon.IsAlive())
                rotator.Pass(weapon.GetComponent<WeaponRotatorProviderComponent>().WeaponRotator);
        }

        if (CurrentAttackTargetComponent.CurrentTarget is { IsAlive: true, Entity: var target } && target.IsAliveAndNotDead()
            && (rotator.IsOut || rotator.IsRaised || IsNearlyLoaded) && Owner.IsAliveAndNotDead() && !Owner.ContainsMask<UltimateInProgressTagComponent>())
            rotator.AimAt(TargetProviderComponent.Of(target));
    }

    private bool IsNearlyLoaded =>
        !AbilitiesByTypeHolderComponent.TypeIndexToAbility.TryGetValue(AbilityTypeIdentifierMap.FirstSkill, out var shot)
        || !shot.IsAlive || !shot.Entity.TryGetComponent(out OnCooldownTagComponent? cooldown) || cooldown.Cooldown < SecondsBeforeShot;
}
