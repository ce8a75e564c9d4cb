using System.Numerics;
using Commands;
using Components;
using ZeltFramework.Core;

namespace Systems;

/// <remarks>Where somebody died, the beam burns on until it is switched off.</remarks>
[Documentation("Animation", "Abilities", "Leads the weapon and its beam after whom it aims at")]
public sealed class LaserAbilityAnimationSystem : ViewPartSystem<SpawnPointMonoComponent>, IPriorityLateUpdatable,
    IReactCommand<AfterCommand<ExecuteAbilityByTypeCommand>>
{
    [Required] public CurrentAttackTargetComponent CurrentAttackTargetComponent = null!;
    [Required] public WeaponRotatorProviderComponent WeaponRotatorProviderComponent = null!;

    private bool isShooting;

    /// <summary>Before the beams are drawn.</summary>
    public int Priority => 10;

    public void CommandReact(AfterCommand<ExecuteAbilityByTypeCommand> command)
    {
        if (command.Value.TypeIndex != AbilityTypeIdentifierMap.FirstSkill || IsInUltimate)
            return;

        isShooting = command.Value.Enable;
        if (!isShooting)
        {
            Owner.RemoveComponent<ShowLaserAttackTagComponent>();
        }
        else if (part is not null && CurrentAttackTargetComponent.CurrentTarget.IsAlive)
        {
            Lead(Owner.GetOrAddComponent<ShowLaserAttackTagComponent>(), part);
            Owner.World.Command(new RedrawLaserCommand());
        }
    }

    public void PriorityLateUpdateLocal()
    {
        if (isShooting && !IsInUltimate && part is not null && Owner.TryGetComponent(out ShowLaserAttackTagComponent? beam))
            Lead(beam, part);
    }

    private bool IsInUltimate => Owner.ContainsMask<UltimateInProgressTagComponent>();

    private void Lead(ShowLaserAttackTagComponent beam, SpawnPointMonoComponent muzzle)
    {
        if (CurrentAttackTargetComponent.CurrentTarget is { IsAlive: true, Entity: var target })
            beam.EndPosition = TargetProviderComponent.Of(target).AsVector2();

        // The muzzle turns with the weapon.
        WeaponRotatorProviderComponent.LookAt(new Vector3(beam.EndPosition, 0));
        beam.StartPosition = muzzle.Position.AsVector2();
        beam.Strength = muzzle.Host.LocalScale.X;
        beam.VisualStyleId = VisualStyleIdentifierMap.CommonAttack;
    }
}
