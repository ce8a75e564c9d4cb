using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>When the target dies, the beam burns on in the same place until it is switched off.</remarks>
[Documentation("Animation", "Abilities", "Keeps the weapon and its beam pointed at the target")]
public sealed class LaserAbilityAnimationSystem : ViewPartSystem<SpawnPointMonoComponent>, IPriorityLateUpdatable,
    IReactCommand<AfterCommand<ExecuteAbilityByTypeCommand>>
{
    [Required] public CurrentAttackTargetComponent CurrentAttackTargetComponent = null!;
    [Required] public WeaponRotatorProviderComponent WeaponRotatorProviderComponent = null!;

    private bool isShooting;

    /// <summary>Before the system that draws the beams.</summary>
    public int Priority => 10;

    public void CommandReact(AfterCommand<ExecuteAbilityByTypeCommand> command)
    {
        if (command.Value.TypeIndex != AbilityTypeIdentifierMap.FirstSkill)
            return;

        // The gun's own attacks go on during its ultimate attack, and may last longer than that.
        isShooting = command.Value.Enable;
        if (IsInUltimate)
            return;

        if (!isShooting)
            Owner.RemoveComponent<ShowLaserAttackTagComponent>();
        else if (TryLead())
            EntityManager.Command(new RedrawLaserCommand());
    }

    public void PriorityLateUpdateLocal()
    {
        if (isShooting && !IsInUltimate && Owner.IsAliveAndNotDead())
            TryLead();
    }

    private bool IsInUltimate => Owner.ContainsMask<UltimateInProgressTagComponent>();

    /// <summary>
    /// Points the weapon and its beam at the target, and begins a beam if there is none. False when there is no muzzle, or neither a beam
    /// nor a target.
    /// </summary>
    private bool TryLead()
    {
        var target = CurrentAttackTargetComponent.CurrentTarget;
        if (part is null || !target.IsAlive && !Owner.ContainsMask<ShowLaserAttackTagComponent>())
            return false;

        var beam = Owner.GetOrAddComponent<ShowLaserAttackTagComponent>();
        if (target.IsAlive)
            beam.EndPosition = TargetProviderComponent.Of(target.Entity).AsVector2();

        // First the weapon and then the beam's start: the muzzle turns with the weapon.
        WeaponRotatorProviderComponent.LookAt(new Vector3(beam.EndPosition, 0));
        beam.StartPosition = part.Host.ShownPosition.AsVector2();
        beam.Strength = part.Host.LocalScale.X;
        beam.VisualStyleId = VisualStyleIdentifierMap.CommonAttack;
        return true;
    }
}
